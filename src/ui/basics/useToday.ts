import { useEffect, useState } from 'react'
import { DateUtils } from '@/core/utils/DateUtils'

const readToday = () => DateUtils.serializeDate(new Date())

/** "YYYY-MM-DD" of today, also in a page that stays open overnight. */
export function useToday() {
  const [today, setToday] = useState(readToday)
  useEffect(() => {
    // A single timer until midnight would be late after the device has slept.
    const timer = setInterval(() => setToday(readToday()), 60_000)
    return () => clearInterval(timer)
  }, [])
  return today
}
