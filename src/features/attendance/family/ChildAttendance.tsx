import { useLocalSearchParams } from 'expo-router'
import { useStudentQuery } from '@/core/api/children'
import { translate } from '@/core/texts/translate'
import { AttendanceSvg } from '@/illustrations/AttendanceSvg'
import { titleOf } from '@/shell/pages/titleOf'
import { PageTitle } from '@/shell/router/PageTitle'
import { TitleBanner } from '@/ui/layout/TitleBanner'
import { ChildAttendanceTab } from './ChildAttendanceTab'

/** One child's days at the school, for its family: when it was there, and when it stays at home. */
export default function ChildAttendance() {
  const { childId } = useLocalSearchParams<{ childId: string }>()
  // Only the name is wanted: the tabs do without it.
  const { currentData: child } = useStudentQuery({ childId })
  const title = child ? titleOf(child, 'LABEL_ATTENDANCE') : translate('LABEL_ATTENDANCE')
  return (
    <>
      <PageTitle>{title}</PageTitle>
      <TitleBanner title={title} hint="HINT_ATTENDANCE" picture={<AttendanceSvg />} />
      {/* Nothing of one child may show under the name of another. */}
      <ChildAttendanceTab key={childId} />
    </>
  )
}
