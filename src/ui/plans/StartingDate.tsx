import plus from 'lucide/dist/esm/icons/plus.mjs'
import { View } from 'react-native'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { ShortNote } from '@/ui/notes/ShortNote'
import { useTheme } from '@/ui/theme/theme'
import { SchedulePlan } from './SchedulePlan'
import type { DayRow } from './weekRows'

type StartingDateProps = {
  selectedDays: DayRow[]
  /** A child that comes every day has no first day to choose. */
  hideUserChoice?: boolean
  /** Told "Monday" or "Tuesday". */
  onStartingDayChange: (day: string) => void
  onAddAfternoonExtendedCare: () => void
}

/** The week of the chosen mornings, and the way to what can be added to it. */
export function StartingDate({
  selectedDays,
  hideUserChoice,
  onStartingDayChange,
  onAddAfternoonExtendedCare,
}: StartingDateProps) {
  const { space } = useTheme()
  return (
    <View style={{ gap: space(3) }}>
      {selectedDays.length === 4 && <UIText text="HINT_SELECT_STARTING_DATE" size={12} color="black60" />}
      {!hideUserChoice && (
        <View role="group" aria-label="First day of the week" style={{ flexDirection: 'row', gap: space(3) }}>
          {['Monday', 'Tuesday'].map(day => {
            const isFirst = selectedDays[0]?.day === day
            return (
              <LuButton
                key={day}
                size="sm"
                testID={`${day.toLowerCase()}Btn`}
                aria-pressed={isFirst}
                variant={isFirst ? 'solid' : 'outline'}
                onPress={() => onStartingDayChange(day)}
              >
                {day.slice(0, 3)}
              </LuButton>
            )
          })}
        </View>
      )}
      {selectedDays.length > 0 && (
        <View>
          <ShortNote emoji="🙂" description="LABEL_SELECTED_SCHEDULE" backgroundColor="fog50" />
          <SchedulePlan selectedDays={selectedDays} />
        </View>
      )}
      <LuButton
        variant="ghost"
        testID="addAfternoonExtendedBtn"
        LeftIconName={plus}
        onPress={onAddAfternoonExtendedCare}
        style={{ alignSelf: 'flex-start', paddingHorizontal: space(2) }}
      >
        BTN_ADD_AFTERNOON_EXTENDED
      </LuButton>
    </View>
  )
}
