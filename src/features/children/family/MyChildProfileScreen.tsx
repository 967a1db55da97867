import { useLocalSearchParams } from 'expo-router'
import { useStudentQuery } from '@/core/api/children'
import { fullName } from '@/core/utils/fullName'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { PageTitle } from '@/shell/router/PageTitle'
import { Loader } from '@/ui/basics/Loader'
import { ChildProfile } from './ChildProfile'

/** The home of one child, from where a family goes on to everything that the school knows about it. */
export default function MyChildProfileScreen() {
  const { childId, parentId } = useLocalSearchParams<{ childId: string; parentId?: string }>()
  const { currentData: child, isError, refetch } = useStudentQuery({ childId })

  if (!child) return isError ? <ErrorPanel retry={refetch} /> : <Loader />

  return (
    <>
      <PageTitle>{fullName(child.basic_profile)}</PageTitle>
      <ChildProfile child={child} parentId={parentId} />
    </>
  )
}
