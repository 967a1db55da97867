import { useLocalSearchParams } from 'expo-router'
import { useStudentQuery } from '@/core/api/children'
import { fullName } from '@/core/utils/fullName'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { PageTitle } from '@/shell/router/PageTitle'
import { useKeptPlace } from '@/shell/router/useKeptPlace'
import { Loader } from '@/ui/basics/Loader'
import { PageScroll } from '@/ui/basics/PageScroll'
import { StudentProfile } from './StudentProfile'

/** Everything that the office knows about one child. */
export default function StudentProfileScreen() {
  const { childId } = useLocalSearchParams<{ childId: string }>()
  // One child leads to another: nothing that was open or half typed goes along.
  return <Page key={childId} childId={childId} />
}

function Page({ childId }: { childId: string }) {
  const place = useKeptPlace()
  const { currentData: child, isError, refetch } = useStudentQuery({ childId })

  if (!child) return isError ? <ErrorPanel retry={refetch} /> : <Loader />

  return (
    <PageScroll {...place}>
      <PageTitle>{fullName(child.basic_profile)}</PageTitle>
      <StudentProfile child={child} />
    </PageScroll>
  )
}
