import { useEffect, useLayoutEffect, useRef, useState } from 'react'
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

/** For so many milliseconds a button that has just changed takes no press: the second of two taps meant the old one. */
const rest = 2000

/**
 * The one button of a child at the door: it signs in whoever is out, and out whoever is in. A press counts once until
 * the child's record has been read again. The button that then stands there is off for a moment.
 */
export function useSigning({ childId, record, by, isRefreshing, onSigned }: SigningOptions) {
  const [signIn] = useSignInStudentMutation()
  const [signOut] = useSignOutStudentMutation()
  const [phase, setPhase] = useState<'ready' | 'sending' | 'sent'>('ready')
  if (phase === 'sent' && !isRefreshing) setPhase('ready')

  const isLeaving = record !== undefined && isIn(record)
  const [drawn, setDrawn] = useState({ isLeaving, isOff: false })
  if (drawn.isLeaving !== isLeaving) setDrawn({ isLeaving, isOff: true })
  useEffect(() => {
    if (!drawn.isOff) return
    const end = setTimeout(() => setDrawn({ ...drawn, isOff: false }), rest)
    return () => clearTimeout(end)
  }, [drawn])

  // A second tap may come before the button is drawn anew.
  const isTaken = useRef(false)
  const takesNone = phase !== 'ready' || drawn.isOff
  useLayoutEffect(() => {
    isTaken.current = takesNone
  }, [takesNone])

  async function sign() {
    if (isTaken.current || !record) return
    isTaken.current = true
    setPhase('sending')
    const send = isLeaving ? signOut : signIn
    const { error } = await send({ studentId: childId, body: { ...by, date: DateUtils.serializeDate(new Date()) } })
    setPhase('sent')
    if (!error) onSigned?.(childId)
  }

  return {
    /** Whether the button signs the child out. */
    isLeaving,
    isBusy: phase !== 'ready',
    isOff: drawn.isOff,
    /** Nobody waits for its end: `isBusy` tells it. */
    sign: () => void sign(),
  }
}
