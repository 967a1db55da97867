import { useLocalSearchParams, useRouter } from 'expo-router'
import { useEffect, useState } from 'react'
import { type Attendance, useChildAttendanceQuery } from '@/core/api/attendance'
import { readOnReturn } from '@/core/api/lists'
import { DateUtils } from '@/core/utils/DateUtils'
import { AttendanceLogModal } from '@/features/attendance/parts/AttendanceLog'
import { asItStands } from '@/features/attendance/parts/signing'
import { useListQueryStates } from '@/ui/lists/useListQueryStates'
import { AttendanceSubHeader } from './AttendanceSubHeader'
import { PeriodList } from './PeriodList'
import { StudentSignInListing } from './StudentSignInListing'
import { useShownPeriod } from './useShownPeriod'

/** When a child came and left, day by day. The address may name the day to begin with. */
export function StudentSignIn() {
  const { childId, date: linkedDate } = useLocalSearchParams<{ childId: string; date?: string }>()
  const router = useRouter()
  const { period, date, setPeriod, setDate } = useShownPeriod('sign-ins', linkedDate)
  const { page, perPage, query } = useListQueryStates()
  const read = useChildAttendanceQuery(
    {
      childId,
      query,
      page,
      per_page: perPage,
      sort_by: { hours_attended: 'asc', date: DateUtils.serializeDate(new Date()) },
      filter: { period, date },
    },
    readOnReturn,
  )
  const [opened, setOpened] = useState<Attendance>()

  // Taken out of the address, so that the same link works again after its reader has moved on.
  useEffect(() => {
    if (!linkedDate) return
    setDate(linkedDate)
    router.setParams({ date: undefined })
  })

  return (
    <>
      <PeriodList
        header={
          <AttendanceSubHeader mode={period} selectedDate={date} onModeChange={setPeriod} onDateChange={setDate} />
        }
        read={read}
        itemsOf={answer => answer.attendance}
      >
        {record => <StudentSignInListing record={record} onOpenLog={setOpened} />}
      </PeriodList>
      {opened && (
        <AttendanceLogModal
          attendanceData={asItStands(opened, read.currentData?.attendance)}
          student={opened.student}
          onClose={() => setOpened(undefined)}
        />
      )}
    </>
  )
}
