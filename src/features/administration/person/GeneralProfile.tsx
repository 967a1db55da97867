import { type Href, Redirect } from 'expo-router'
import ParentGeneral from '@/features/administration/profile/ParentGeneral'
import { useParentPathname } from '@/ui/layout/useParentPathname'
import { useLgMediaQuery } from '@/ui/theme/responsive'

/** What stands first on a person's page has one of its own where there is little room. */
export default function GeneralProfile() {
  const personPage = useParentPathname()
  return useLgMediaQuery() ? <Redirect href={personPage as Href} /> : <ParentGeneral />
}
