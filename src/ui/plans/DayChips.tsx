import check from 'lucide/dist/esm/icons/check.mjs'
import { View } from 'react-native'
import { disabledInPlace } from '@/ui/basics/disabledInPlace'
import { LuChipItem } from '@/ui/choices/LuChipItem'
import { useTheme } from '@/ui/theme/theme'

type DayChipsProps = {
  label: string
  days: string[]
  chosen: string[]
  /** Keeps a chip as it is. */
  isLocked?: (day: string) => boolean
  /** Told all chosen days, the newest last. */
  onChange: (days: string[]) => void
}

/** Weekdays to choose from. */
export function DayChips({ label, days, chosen, isLocked, onChange }: DayChipsProps) {
  const { space } = useTheme()
  return (
    <View role="group" aria-label={label} style={{ flexDirection: 'row', flexWrap: 'wrap', gap: space(3) }}>
      {days.map(day => {
        const isChosen = chosen.includes(day)
        const locked = !!isLocked?.(day)
        return (
          <LuChipItem
            key={day}
            testID={day}
            selected={isChosen}
            rightIconName={check}
            // Whoever has just chosen the last free day keeps the focus on it.
            {...disabledInPlace(locked)}
            onSelectionChange={() =>
              locked || onChange(isChosen ? chosen.filter(other => other !== day) : [...chosen, day])
            }
            style={{ minHeight: 36, opacity: locked && !isChosen ? 0.48 : 1 }}
          >
            {day}
          </LuChipItem>
        )
      })}
    </View>
  )
}
