import { skipToken } from '@reduxjs/toolkit/query'
import { useMemo } from 'react'
import { useAllChildAttendanceQuery } from '@/core/api/attendance'
import { useMyChildrenQuery, usePickupChildrenQuery } from '@/core/api/children'
import { readOnReturn } from '@/core/api/lists'
import { useDoorPin } from '@/shell/session/doorPin'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { useToday } from '@/ui/basics/useToday'

/** The children of whoever stands at the door, with their day: of the holder of a PIN, or of the session. */
export function useDoorList({ isNeeded }: { isNeeded: boolean }) {
  const pin = useDoorPin()
  const userId = useUserAuthority().currentUser?._id ?? ''
  const date = useToday()
  const by = useMemo(() => (pin ? { sign_in_code: pin } : { user_id: userId }), [pin, userId])
  const isKnown = isNeeded && Boolean(pin || userId)

  const own = useMyChildrenQuery(isKnown && !pin ? { parentId: userId } : skipToken)
  const collected = usePickupChildrenQuery(isKnown && pin ? { params: { sign_in_code: pin } } : skipToken)
  const attendance = useAllChildAttendanceQuery(
    isKnown ? { date, ...(pin && { sign_in_code: pin }) } : skipToken,
    // Since the last scan somebody else may have signed a child in or out.
    readOnReturn,
  )
  const family = pin ? collected : own

  return {
    by,
    children: family.currentData?.children,
    records: attendance.currentData?.attendance,
    isRefreshing: attendance.isFetching,
    isError: family.isError || attendance.isError,
    refetch() {
      if (family.isError) family.refetch()
      return attendance.refetch()
    },
  }
}

export type DoorList = ReturnType<typeof useDoorList>
