import { useLocalSearchParams } from 'expo-router'
import { useStudentQuery } from '@/core/api/children'
import { readOnReturn } from '@/core/api/lists'
import { fullName } from '@/core/utils/fullName'
import { MissingAnswers, recordOf } from '@/shell/pages/MissingAnswers'
import { PageTitle } from '@/shell/router/PageTitle'
import { ChildProfile } from './ChildProfile'

/** The home of one child, from where a family goes on to everything that the school knows about it. */
export default function MyChildProfileScreen() {
  const { childId, parentId } = useLocalSearchParams<{ childId: string; parentId?: string }>()
  const read = useStudentQuery({ childId }, readOnReturn)
  const child = recordOf(read)

  if (!child) return <MissingAnswers reads={[read]} />

  return (
    <>
      <PageTitle>{fullName(child.basic_profile)}</PageTitle>
      <ChildProfile child={child} parentId={parentId} />
    </>
  )
}
