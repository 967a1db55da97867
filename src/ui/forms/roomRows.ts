import type { Group } from '@/core/api/groups'
import type { GroupMembership } from '@/core/api/records'
import { mergeChanges } from '@/core/utils/mergeChanges'

/** A child's place in a room while it is being changed. */
export type RoomRow = {
  /** The stored membership; absent on a room that has been added here. */
  _id?: string
  group_id: string
  name: string
  email?: string
  primary: boolean
  /** Stored, and taken out here. */
  _destroy?: true
}

export const toRows = (rooms: GroupMembership[] = []): RoomRow[] =>
  rooms.map(({ _id, group_membership_id, name, email, primary = false }) => ({
    _id: group_membership_id,
    group_id: _id,
    name,
    email,
    primary,
  }))

/** Stored rows know a room by its `_id`, added ones by its `ref_id`: either tells that it is there already. */
export const withRoom = (rows: RoomRow[], { _id, ref_id, name, email }: Group): RoomRow[] =>
  rows.some(({ group_id }) => group_id === _id || group_id === ref_id)
    ? rows
    : [...rows, { group_id: ref_id, name, email, primary: rows.length === 0 }]

/** At most one room is the default. */
export const withDefault = (rows: RoomRow[], groupId: string, isOn: boolean) =>
  rows.map(row => ({ ...row, primary: isOn && row.group_id === groupId }))

export const withoutRoom = (rows: RoomRow[], removed: RoomRow): RoomRow[] =>
  removed._id
    ? rows.map(row => (row === removed ? { ...row, _destroy: true } : row))
    : rows.filter(row => row !== removed)

export const stayingRooms = (rows: RoomRow[]) => rows.filter(row => !row._destroy)

export const hasDefault = (rows: RoomRow[]) => stayingRooms(rows).some(({ primary }) => primary)

/** The rooms as they stand now, with what was changed here since they were as `before`: also the default, if another is. */
export function onLatest(before: RoomRow[], rows: RoomRow[], latest: RoomRow[]): RoomRow[] {
  const merged = mergeChanges(before, rows, latest)
  const idOfDefault = (all: RoomRow[]) => stayingRooms(all).find(({ primary }) => primary)?.group_id
  const chosen = idOfDefault(rows)
  return chosen && chosen !== idOfDefault(before) ? withDefault(merged, chosen, true) : merged
}

/** What travels: removed rows go along, names don't. */
export const toMemberships = (rows: RoomRow[]) =>
  rows.map(({ _id, group_id, primary, _destroy }) => ({
    ...(_id && { _id }),
    group_id,
    primary,
    ...(_destroy && { _destroy }),
  }))
