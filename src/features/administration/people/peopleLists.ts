import { path } from '@/core/api/path'
import type { TeacherSummary, User } from '@/core/api/users'
import { UserRole, UserState } from '@/core/enums/users'
import { fullName } from '@/core/utils/fullName'

/** The roles that have a list of their people, and how each list speaks of them. */
export const peopleLists = {
  [UserRole.ADMIN]: {
    address: '/uam/admins',
    searchText: 'LABEL_SEARCH_ADMIN',
    addText: 'BTN_ADD_ADMINS',
    addTestID: 'addAdminBtn',
    /** Stands before a name in a question. */
    word: 'Admin',
    none: 'admins',
    noneArchived: 'admin',
  },
  [UserRole.PARENT]: {
    address: '/uam/parents',
    searchText: 'LABEL_SEARCH_PARENTS',
    addText: 'BTN_ADD_PARENTS',
    addTestID: 'addParentBtn',
    word: 'Parent',
    none: 'parents',
    noneArchived: 'parents',
  },
  [UserRole.AUTHORIZED_PICKER]: {
    address: '/uam/pickups',
    searchText: 'LABEL_SEARCH_AUTHORIZED_PICKUPS',
    addText: 'BTN_ADD_NEW_AUTHORIZED_PICKUP',
    addTestID: 'addAuthorizedPickupsBtn',
    word: 'Authorized Pick Ups',
    none: 'authorized pickers',
    noneArchived: 'authorized pickers',
  },
  [UserRole.TEACHER]: {
    address: '/uam/teachers',
    searchText: 'LABEL_SEARCH_TEACHERS',
    addText: 'BTN_ADD_TEACHERS',
    addTestID: 'addTeacherBtn',
    word: 'Teacher',
    none: 'teachers',
    noneArchived: 'teachers',
  },
}
export type ListedRole = keyof typeof peopleLists

/** The page of one of them. */
export const addressOf = (roleName: ListedRole, id: string) => peopleLists[roleName].address + path`/${id}`

/** A row of any of the lists. */
export type PersonRow = User | TeacherSummary

/** What all lists show of somebody. Teachers come as flat records, everybody else with a profile. */
export const factsOf = (row: PersonRow) =>
  'profile' in row
    ? {
        id: row._id,
        name: fullName(row.profile),
        email: row.email,
        photo: row.profile.avatar?.url,
        phone: row.profile.phone,
      }
    : { id: row.ref_id, name: row.name, email: row.official_email, photo: row.avatar?.url, phone: row.phone }

export type PeopleFilters = {
  state: string[]
  /** Of teachers, by the `ref_id`s of the groups. */
  group?: string[] | null
}

/** Whoever belongs to the school now; "reinvite" are those who haven't answered their invitation yet. */
export const presentStates: string[] = [UserState.ACTIVE, UserState.INACTIVE, 'reinvite']
export const archivedStates: string[] = [UserState.ARCHIVE]
export const showsArchive = ({ state }: PeopleFilters) => state.includes(UserState.ARCHIVE)
