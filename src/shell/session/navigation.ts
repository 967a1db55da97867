import { usePathname } from 'expo-router'
import bookUser from 'lucide/dist/esm/icons/book-user.mjs'
import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import doorOpen from 'lucide/dist/esm/icons/door-open.mjs'
import fileText from 'lucide/dist/esm/icons/file-text.mjs'
import folders from 'lucide/dist/esm/icons/folders.mjs'
import handHeart from 'lucide/dist/esm/icons/hand-heart.mjs'
import school from 'lucide/dist/esm/icons/school.mjs'
import cart from 'lucide/dist/esm/icons/shopping-cart.mjs'
import soup from 'lucide/dist/esm/icons/soup.mjs'
import userCog from 'lucide/dist/esm/icons/user-cog.mjs'
import userStar from 'lucide/dist/esm/icons/user-star.mjs'
import { UserRole } from '@/core/enums/users'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { viewAttendance, viewPeople } from './areaRights'
import { useUserAuthority } from './useUserAuthority'

type Place = {
  /** A key, or a finished text. */
  name: string
  /** What opens; it may carry a query. */
  path: string
  /** The path alone, to be recognised by. */
  rawPath?: string
}
export type NavigationItem = Place & { iconName: IconShape; subItems?: Place[] }

type Authority = Pick<
  ReturnType<typeof useUserAuthority>,
  'isExternalUser' | 'isInternalUser' | 'userMatchesRole' | 'currentUserHasPermission'
>

const { returnIf } = ArrayUtils

/** Where a person can go, in the order in which it is offered. */
export function listNavigationItems(authority: Authority): NavigationItem[] {
  const { isExternalUser, isInternalUser } = authority
  return [
    ...(isExternalUser ? forFamilies(authority) : []),
    ...(isInternalUser ? forStaff(authority) : []),
    { name: 'LABEL_LOUNGE', path: isExternalUser ? '/my-lounge' : '/lounge', iconName: folders },
  ]
}

const forFamilies = ({ userMatchesRole }: Authority): NavigationItem[] => [
  ...returnIf<NavigationItem>(
    userMatchesRole(UserRole.PARENT),
    { name: 'Billing', path: '/my-bills', iconName: fileText },
    {
      name: 'LABEL_CALENDAR',
      path: '/my-calendar',
      iconName: calendar,
      subItems: [
        { name: 'LABEL_REQUEST_EVENT', path: '/my-calendar/participate' },
        { name: 'LABEL_REQUEST_EVENT', path: '/my-calendar/participate/new' },
        { name: 'LABEL_EDIT_REQUESTED_EVENT', path: '/my-calendar/edit-event' },
        { name: 'LABEL_EVENT_DETAILS', path: '/my-calendar/event-details' },
      ],
    },
    {
      name: 'LABEL_STORE',
      path: '/my-store',
      iconName: cart,
      subItems: [
        { name: 'LABEL_CAMP', path: '/my-store/my-camp' },
        { name: 'LABEL_REGISTER_CAMP', path: '/my-store/my-camp/register-camp' },
        {
          name: 'LABEL_REGISTER_CAMP_CONFIRMATION',
          path: '/my-store/my-camp/register-camp/register-confirmation',
        },
      ],
    },
  ),
  { name: 'My Child', path: '/my-child', iconName: handHeart },
  { name: 'LABEL_DOOR_ACCESS', path: '/door-access', iconName: doorOpen },
]

function forStaff({ currentUserHasPermission: may }: Authority): NavigationItem[] {
  const maySeeLeads = may(['lead.view'])
  const maySeeStudents = may(['school.student.view'])
  const maySeeGroups = may(['group.view'])
  return [
    ...returnIf<NavigationItem>(may(viewPeople), { name: 'LABEL_UAM', path: '/uam', iconName: userCog }),
    ...returnIf<NavigationItem>(may(['bill.view']), { name: 'Billing', path: '/billing', iconName: fileText }),
    ...returnIf<NavigationItem>(may([...viewAttendance, 'attendance.update']), {
      name: 'LABEL_ATTENDANCE',
      path: '/attendance',
      iconName: bookUser,
    }),
    ...returnIf<NavigationItem>(maySeeLeads || may(['tour.view']), {
      name: 'LABEL_LEADS',
      path: maySeeLeads ? '/leads?view=leads' : '/leads?view=tours',
      rawPath: '/leads',
      iconName: userStar,
    }),
    ...returnIf<NavigationItem>(maySeeStudents || maySeeGroups, {
      name: 'LABEL_MY_SCHOOL',
      path: '/students',
      iconName: school,
      subItems: [
        ...returnIf(maySeeStudents, { name: 'Students', path: '/students' }),
        ...returnIf(maySeeGroups, { name: 'Groups', path: '/groups' }),
      ],
    }),
    ...returnIf<NavigationItem>(may(['calendar.event.view']), {
      name: 'LABEL_CALENDAR',
      path: '/calendar',
      iconName: calendar,
    }),
    ...returnIf<NavigationItem>(may(['meal_subscription.view']), {
      name: 'LABEL_MEALS',
      path: '/meals',
      iconName: soup,
    }),
    { name: 'LABEL_STORE', path: '/store', iconName: cart },
  ]
}

/** The entry whose address the path begins with: the first one in the list, and of its parts again the first. */
export function findActiveItem(items: NavigationItem[], path: string): Place | undefined {
  const matches = (place: Place) =>
    path.startsWith(place.path) || (place.rawPath !== undefined && path.startsWith(place.rawPath))
  for (const item of items) {
    const found = item.subItems?.find(matches) ?? (matches(item) ? item : undefined)
    if (found) return found
  }
}

/** Where staff begin: at the home of their role if an entry leads there, or else at the first that lets them in. */
export function findStaffStart(authority: Authority, home: string) {
  const items = listNavigationItems(authority)
  if (findActiveItem(items, home)) return home
  // Its entry also stands there for those who may only sign children in.
  return items.find(({ path }) => path !== '/attendance' || authority.currentUserHasPermission(viewAttendance))!.path
}

/**
 * Nothing until it is known what somebody may do, or couldn't be read: entries that arrive one by one would jump under the
 * finger. Of families the role says it all.
 */
export function useNavigationItems() {
  const authority = useUserAuthority()
  return authority.isLoading && !authority.isExternalUser ? [] : listNavigationItems(authority)
}
export const useActiveNavItem = () => findActiveItem(useNavigationItems(), usePathname())
