import { useLocalSearchParams } from 'expo-router'
import { type HealthProfile, useStudentQuery, useUpdateStudentProfileMutation } from '@/core/api/children'
import { isDone } from '@/core/api/isRefused'
import { UserRole } from '@/core/enums/users'
import { HealthSvg } from '@/illustrations/HealthSvg'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { titleOf } from '@/shell/pages/titleOf'
import { PageTitle } from '@/shell/router/PageTitle'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { Loader } from '@/ui/basics/Loader'
import { TitleBanner } from '@/ui/layout/TitleBanner'
import { HealthInfo } from './HealthInfo'

/** What a child suffers from and what helps, for whoever looks after it. Its parents keep the list up to date. */
export default function ChildHealth() {
  const { childId } = useLocalSearchParams<{ childId: string }>()
  const { currentData: child, isError, isFetching, refetch } = useStudentQuery({ childId })
  const [updateStudentProfile] = useUpdateStudentProfileMutation()
  const isParent = useUserAuthority().userMatchesRole(UserRole.PARENT)

  if (!child) return isError ? <ErrorPanel retry={refetch} /> : <Loader />

  const title = titleOf(child, 'LABEL_HEALTH')

  async function save(health_profiles: HealthProfile[]) {
    const outcome = await updateStudentProfile({ childId, body: { child: { health_profiles } } })
    // The list travels whole, so the next change has to start from what the school now holds.
    if (isDone(outcome)) await refetch()
    return outcome
  }

  return (
    <>
      <PageTitle>{title}</PageTitle>
      <TitleBanner title={title} hint="HINT_GENERAL" picture={<HealthSvg />} />
      <HealthInfo
        healthProfiles={child.health_profiles}
        onSubmit={isParent ? save : undefined}
        isLoading={isFetching}
        onRefresh={refetch}
      />
    </>
  )
}
