import { useLocalSearchParams } from 'expo-router'
import { useEffect, useRef } from 'react'
import { useStudentQuery, useUpdateStudentProfileMutation } from '@/core/api/children'
import { isDone, type WriteOutcome } from '@/core/api/isRefused'
import { latestOf } from '@/core/api/latestOf'
import { readOnReturn } from '@/core/api/lists'
import { UserRole } from '@/core/enums/users'
import { HealthSvg } from '@/illustrations/HealthSvg'
import { MissingAnswers, recordOf } from '@/shell/pages/MissingAnswers'
import { titleOf } from '@/shell/pages/titleOf'
import { PageTitle } from '@/shell/router/PageTitle'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { TitleBanner } from '@/ui/layout/TitleBanner'
import { HealthInfo } from './HealthInfo'
import type { ConcernsChange } from './healthRules'

/** What a child suffers from and what helps, for whoever looks after it. Its parents keep the list up to date. */
export default function ChildHealth() {
  const { childId } = useLocalSearchParams<{ childId: string }>()
  const read = useStudentQuery({ childId }, readOnReturn)
  const { isFetching, refetch } = read
  const child = recordOf(read)
  const [updateStudentProfile] = useUpdateStudentProfileMutation()
  const isParent = useUserAuthority().userMatchesRole(UserRole.PARENT)
  const concerns = useRef(child?.health_profiles)
  const lastWrite = useRef<PromiseLike<unknown>>(Promise.resolve())

  useEffect(() => {
    concerns.current = child?.health_profiles
  }, [child])

  if (!child) return <MissingAnswers reads={[read]} />

  const title = titleOf(child, 'LABEL_HEALTH')

  /** The list travels whole, so each change waits for the last one, and starts from what the school holds then. */
  function save(change: ConcernsChange): PromiseLike<WriteOutcome> {
    const write = lastWrite.current.then(async () => {
      const latest = await latestOf(refetch(), ({ health_profiles }) => health_profiles)
      const health_profiles = change(latest ?? concerns.current ?? [])
      const outcome = await updateStudentProfile({ childId, body: { child: { health_profiles } } })
      if (isDone(outcome)) {
        concerns.current = health_profiles
        await refetch()
      }
      return outcome
    })
    lastWrite.current = write
    return write
  }

  return (
    <>
      <PageTitle>{title}</PageTitle>
      <TitleBanner title={title} hint="HINT_GENERAL" picture={<HealthSvg />} />
      <HealthInfo
        childId={childId}
        healthProfiles={child.health_profiles}
        onSubmit={isParent ? save : undefined}
        isLoading={isFetching}
        onRefresh={refetch}
      />
    </>
  )
}
