import type { StudentCumulativeStats } from '@/core/api/attendance'
import type { StudentStage } from '@/core/enums/students'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'

/** The text for today, or `other` followed by the date or the week around it, and then how many there are. */
export function dayTitle(
  date: string,
  texts: { today: string; other: string },
  count: number | string,
  isWeek = false,
): string {
  const isToday = !isWeek && date === DateUtils.serializeDate(new Date())
  const days = isWeek ? DateUtils.formatDateRangeWithWeek(date) : DateUtils.formatDate(date)
  return `${isToday ? translate(texts.today) : `${translate(texts.other)} ${days}`} (${count})`
}

/** A share of the school's children: how many they are, and where their slice of the ring lies, in degrees. */
export type Share = { name: string; count: number; from: number; to: number }

/** The children of each stage and then those who are yet to begin, clockwise from the top. */
export function shareChildren(stages: StudentStage[], stats?: StudentCumulativeStats): Share[] {
  const { total = 0, incoming_students = 0 } = stats ?? {}
  const everybody = total + incoming_students || 1
  const counts = [
    ...stages.map(name => ({ name, count: stats?.stages[name] ?? 0 })),
    { name: 'incoming_students', count: incoming_students },
  ]
  let counted = 0
  return counts.map(({ name, count }) => {
    const from = (counted / everybody) * 360
    counted += count
    return { name, count, from, to: (counted / everybody) * 360 }
  })
}

/** The outline of a slice in a box of 100 × 100. */
export function slicePath({ from, to }: Pick<Share, 'from' | 'to'>): string {
  // An arc that ends where it begins would be none at all.
  if (to - from >= 360) return 'M50 0A50 50 0 1 1 50 100A50 50 0 1 1 50 0Z'
  return `M50 50L${pointAt(from)}A50 50 0 ${to - from > 180 ? 1 : 0} 1 ${pointAt(to)}Z`
}

function pointAt(degrees: number) {
  const angle = ((degrees - 90) * Math.PI) / 180
  return [Math.cos(angle), Math.sin(angle)].map(part => Number((50 + 50 * part).toFixed(3))).join(' ')
}
