import type { AttendanceRow } from '@/core/api/attendance'
import { Rect, Svg } from '@/ui/theme/drawing'
import { useTheme } from '@/ui/theme/theme'
import { timelineOf } from './dayRules'

const band = { y: 1, height: 5 }

/** A child's day in one line: green while it was there, red while it was away in between. */
export function TimelineProgress({ attendance }: { attendance: AttendanceRow }) {
  const theme = useTheme()
  const parts = timelineOf(attendance.data[0]!)
  return (
    <Svg width="100%" height={8} aria-hidden>
      <Rect {...band} width="100%" fill={theme.color(parts.length > 0 ? 'gray.100' : 'gray.300')} />
      {parts.map(({ isStay, x, width }, i) => (
        <Rect
          // biome-ignore lint/suspicious/noArrayIndexKey: the stays of a day only ever grow at their end
          key={i}
          {...band}
          x={`${x}%`}
          width={`${width}%`}
          fill={theme.color(isStay ? 'success.400' : 'error.400')}
        />
      ))}
    </Svg>
  )
}
