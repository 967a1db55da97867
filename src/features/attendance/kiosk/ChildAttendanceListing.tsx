import { useState } from 'react'
import { View } from 'react-native'
import { type Attendance, useAllChildAttendanceQuery } from '@/core/api/attendance'
import { baseApi } from '@/core/api/baseApi'
import type { Student } from '@/core/api/children'
import { isDone } from '@/core/api/isRefused'
import { readOnReturn } from '@/core/api/lists'
import { useAppDispatch } from '@/core/store/createStore'
import { AttendanceLogSlider } from '@/features/attendance/parts/AttendanceLog'
import { asItStands, attendanceOf } from '@/features/attendance/parts/signing'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { Loader } from '@/ui/basics/Loader'
import { LuButton } from '@/ui/basics/LuButton'
import { takeFocus } from '@/ui/basics/takeFocus'
import { UIText } from '@/ui/basics/UIText'
import { useToday } from '@/ui/basics/useToday'
import { CardGrid } from '@/ui/layout/CardGrid'
import { themed } from '@/ui/theme/theme'
import { ChildAttendanceSignCard } from './ChildAttendanceSignCard'

type ChildAttendanceListingProps = {
  myChildren: Student[]
  /** The PIN that they were found with. */
  code: string
  handleDoneSigning: () => void
}

const useStyles = themed(theme => ({
  listing: { width: '100%', maxWidth: 1120, gap: theme.space(4) },
  // Keeps its height while the cards are on their way.
  room: { minHeight: 320 },
}))

/** The children of whoever has typed a PIN, until that person confirms to be done. */
export function ChildAttendanceListing({ myChildren, code, handleDoneSigning }: ChildAttendanceListingProps) {
  const styles = useStyles()
  const [log, setLog] = useState<Attendance>()
  const { currentData, isFetching, isError, refetch } = useAllChildAttendanceQuery(
    {
      date: useToday(),
      attendance_pin_code: code,
    },
    readOnReturn,
  )
  const records = currentData?.attendance
  const dispatch = useAppDispatch()

  /** Waits for the school's answer to all that was pressed, and stays where that can be read if something failed. */
  async function confirm() {
    const writes = dispatch(baseApi.util.getRunningMutationsThunk())
    if (writes.length === 0) return handleDoneSigning()
    const outcomes = await Promise.all(writes)
    // Another child may have been signed in or out meanwhile.
    if (outcomes.every(isDone)) await confirm()
  }

  return (
    <View style={styles.listing}>
      {/* Who works by keyboard goes on here, and presses nothing by accident. */}
      <View ref={takeFocus} tabIndex={-1} style={{ outlineStyle: 'none' } as never}>
        <UIText
          text="LABEL_SIGNING_STUDENTS"
          heading={2}
          size={18}
          weight="semiBold"
          color="primary.700"
          align="center"
        />
      </View>
      {records ? (
        <CardGrid role="list" columns={{ base: 1, lg: 2 }}>
          {myChildren.map(child => (
            <ChildAttendanceSignCard
              key={child._id}
              child={child}
              childAttendanceData={attendanceOf(child._id, records)}
              code={code}
              attendanceDataLoading={isFetching}
              setAttendanceLogModalData={setLog}
            />
          ))}
        </CardGrid>
      ) : (
        <View style={styles.room}>{isError ? <ErrorPanel retry={refetch} /> : <Loader />}</View>
      )}
      <LuButton onPress={confirm}>BTN_CONFIRM</LuButton>
      {log && (
        <AttendanceLogSlider
          attendanceData={asItStands(log, records)}
          student={log.student}
          onClose={() => setLog(undefined)}
        />
      )}
    </View>
  )
}
