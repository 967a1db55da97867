import type { LoungeAccessList, LoungeAsset, LoungeEntity, LoungeFolder } from '../src/core/api/lounge.ts'
import type { User } from '../src/core/api/users.ts'
import { Refusal } from './rest.mts'
import { school } from './school.mts'
import type { StoredAsset, StoredFolder } from './seeds/lounge.mts'
import { roleId } from './seeds/people.mts'
import { addressOf } from './storage.mts'

// Who sees and changes what in the lounge, and how its records look.

type Stored = StoredFolder | StoredAsset

const admins = [roleId('admin'), roleId('super_admin')]
const staff = [...admins, roleId('teacher')]
const families = [roleId('parent'), roleId('authorized_pickup')]

export const isStaff = (user: User | undefined) => user !== undefined && staff.includes(user.role._id)
export const isFile = (item: Stored): item is StoredAsset => 'size' in item

export function folderById(id: unknown) {
  const folder = school.lounge.folders.find(({ ref_id }) => ref_id === id)
  if (!folder) throw new Refusal(404, 'There is no such folder.')
  return folder
}

export function assetById(id: unknown) {
  const asset = school.lounge.assets.find(({ ref_id }) => ref_id === id)
  if (!asset) throw new Refusal(404, 'There is no such file.')
  return asset
}

export const parentOf = ({ parent_id }: Stored) =>
  parent_id === undefined ? undefined : school.lounge.folders.find(({ ref_id }) => ref_id === parent_id)

/** The folders around an item, the root first, and itself. */
export function wayTo(item: Stored): Stored[] {
  const parent = parentOf(item)
  return parent ? [...wayTo(parent), item] : [item]
}

/** The folder and all folders below it. */
export const foldersIn = (folder: StoredFolder): StoredFolder[] => [
  folder,
  ...school.lounge.folders.filter(({ parent_id }) => parent_id === folder.ref_id).flatMap(foldersIn),
]

export function filesIn(folder: StoredFolder) {
  const ids = new Set(foldersIn(folder).map(({ ref_id }) => ref_id))
  return school.lounge.assets.filter(({ parent_id }) => ids.has(parent_id))
}

/** The people who have been chosen to see an item, or the folder around it. */
export const chosenFor = (item: Stored) => wayTo(item).findLast(({ viewers }) => viewers.length > 0)?.viewers ?? []

const isOpenToAll = (item: Stored) => item.category === 'faq' || wayTo(item).some(({ isPublic }) => isPublic)

/** Who belongs to a room: its teachers, and the families of its children. */
function peopleOf(roomRef: string) {
  const room = school.rooms.find(({ ref_id }) => ref_id === roomRef)
  const children = school.children.filter(({ memberships }) =>
    memberships.some(({ group_id }) => group_id === room?._id),
  )
  return {
    teachers: room?.user_ids ?? [],
    families: children.flatMap(({ parent_ids, pickup_ids }) => [...parent_ids, ...pickup_ids]),
  }
}

/** People and roles who see an item without having been chosen. */
function viewersOf(item: Stored) {
  if (isOpenToAll(item)) return [...admins, 'public']
  const isRoot = item.parent_id === undefined
  if (item.category === 'documents' && !isRoot)
    return [...admins, ...wayTo(item).flatMap(around => ('family_ids' in around && around.family_ids) || [])]
  if (item.group_id) {
    const room = peopleOf(item.group_id)
    return [...admins, ...new Set([...room.teachers, ...room.families])]
  }
  // Once people have been chosen, it is for them alone, and for the staff.
  return chosenFor(item).length > 0 ? staff : [...staff, ...families]
}

function creatorsIn(folder: Stored) {
  if (folder.group_id) return [...admins, ...peopleOf(folder.group_id).teachers]
  if (folder.category === 'shared_with_me') return []
  return ['rooms', 'documents', 'faq'].includes(folder.category) ? admins : staff
}

function accessTo(item: Stored): Required<LoungeAccessList> {
  const owners = item.parent_id === undefined ? [] : [...admins, ...(item.creator_id ? [item.creator_id] : [])]
  return { viewers: viewersOf(item), creators: creatorsIn(item), updaters: owners, destroyers: owners }
}

const names = (ids: string[], user: User | undefined) =>
  user !== undefined && (ids.includes(user._id) || ids.includes(user.role._id))

export const isSharedWith = (user: User, item: Stored | undefined) =>
  item !== undefined && chosenFor(item).includes(user._id)

export function sees(user: User | undefined, item: Stored) {
  const viewers = viewersOf(item)
  return viewers.includes('public') || names([...viewers, ...chosenFor(item)], user)
}

/** By the lists alone; whether somebody has the right for it is another matter. */
export const mayChange = (user: User, deed: 'creators' | 'updaters' | 'destroyers', item: Stored) =>
  item.category === 'faq' || names(accessTo(item)[deed], user)

const showEntity = (item: Stored): Omit<LoungeEntity, 'category'> => {
  const parent = parentOf(item)
  return {
    _id: item._id,
    ref_id: item.ref_id,
    name: item.name,
    stakeholder: accessTo(item),
    shared_with: { viewers: chosenFor(item) },
    ...(parent && { parent_folder: { _id: parent.ref_id } }),
    ...(item.group_id && { group: { _id: item.group_id } }),
  }
}

export const showFolder = (folder: StoredFolder): LoungeFolder => ({
  ...showEntity(folder),
  category: folder.category,
  size: filesIn(folder).reduce((sum, { size }) => sum + Number(size), 0),
})

export const showAsset = (asset: StoredAsset): LoungeAsset => ({
  ...showEntity(asset),
  category: asset.category,
  folder_id: asset.parent_id,
  meta_data: { mime_type: asset.type, size: asset.size },
  uploaded: asset.blob !== undefined,
  ...(asset.thumbnail && { thumbnail: { url: addressOf(asset.thumbnail) } }),
  ...(asset.creator_id && { creator: { _id: asset.creator_id } }),
})
