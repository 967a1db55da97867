import { useLocalSearchParams } from 'expo-router'
import { useStudentQuery } from '@/core/api/children'
import { readOnReturn } from '@/core/api/lists'
import { fullName } from '@/core/utils/fullName'
import { MissingAnswers, recordOf } from '@/shell/pages/MissingAnswers'
import { PageTitle } from '@/shell/router/PageTitle'
import { useKeptPlace } from '@/shell/router/useKeptPlace'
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
  const read = useStudentQuery({ childId }, readOnReturn)
  const child = recordOf(read)

  if (!child) return <MissingAnswers reads={[read]} />

  return (
    <PageScroll {...place}>
      <PageTitle>{fullName(child.basic_profile)}</PageTitle>
      <StudentProfile child={child} />
    </PageScroll>
  )
}
