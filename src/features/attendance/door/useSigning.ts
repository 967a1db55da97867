import { useLayoutEffect, useRef, useState } from 'react'
import {
  type Attendance,
  type SignedBy,
  useSignInStudentMutation,
  useSignOutStudentMutation,
} from '@/core/api/attendance'
import { DateUtils } from '@/core/utils/DateUtils'
import { isIn } from '@/features/attendance/parts/signing'

type SigningOptions = {
  childId: string
  record?: Attendance
  by: SignedBy
  /** Whether the records are being read again. */
  isRefreshing: boolean
  onSigned?: (childId: string) => void
}

/**
 * The one button of a child at the door: it signs in whoever is out, and out whoever is in. A press counts once until
 * the child's record has been read again.
 */
export function useSigning({ childId, record, by, isRefreshing, onSigned }: SigningOptions) {
  const [signIn] = useSignInStudentMutation()
  const [signOut] = useSignOutStudentMutation()
  const [phase, setPhase] = useState<'ready' | 'sending' | 'sent'>('ready')
  if (phase === 'sent' && !isRefreshing) setPhase('ready')
  // A second tap may come before the button is drawn anew.
  const isTaken = useRef(false)
  useLayoutEffect(() => {
    isTaken.current = phase !== 'ready'
  }, [phase])

  async function sign() {
    if (isTaken.current || !record) return
    isTaken.current = true
    setPhase('sending')
    const send = isIn(record) ? signOut : signIn
    const { error } = await send({ studentId: childId, body: { ...by, date: DateUtils.serializeDate(new Date()) } })
    setPhase('sent')
    if (!error) onSigned?.(childId)
  }

  return { isBusy: phase !== 'ready', sign }
}
