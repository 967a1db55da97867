import { type Href, Redirect } from 'expo-router'
import { findStaffStart } from '@/shell/session/navigation'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { Loader } from '@/ui/basics/Loader'

/** Sends staff to a page that lets them in. Without their rights they go home: the page there asks for these again. */
export default function StaffStart({ home }: { home: string }) {
  const authority = useUserAuthority()
  if (authority.isLoading) return <Loader />
  return <Redirect href={(authority.hasUnreadRights ? home : findStaffStart(authority, home)) as Href} />
}
