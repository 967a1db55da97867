import check from 'lucide/dist/esm/icons/check.mjs'
import { Pressable } from 'react-native'
import type { TourSlot } from '@/core/api/tours'
import { written } from '@/core/texts/translate'
import { isLit } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { LuGroupRadio } from '@/ui/choices/LuGroupRadio'
import { themed } from '@/ui/theme/theme'
import { slotTime } from './freeSlots'

type SlotHoursProps = {
  /** Those of one day. */
  slots: readonly TourSlot[]
  /** The `_id` of the chosen one. */
  value?: string
  onChange: (slot: TourSlot) => void
}

const useStyles = themed(theme => ({
  hours: { gap: theme.space(2) },
  hour: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingHorizontal: theme.space(4),
    borderWidth: 1,
    borderRadius: theme.radius.sm,
    borderColor: theme.color('primary.200'),
  },
  lit: { backgroundColor: theme.color('primary.50') },
  chosen: { borderColor: theme.color('primary.700'), backgroundColor: theme.color('primary.700') },
}))

/** The hours of a day in which a family can come, of which one is chosen. */
export function SlotHours({ slots, value, onChange }: SlotHoursProps) {
  const styles = useStyles()
  return (
    <LuGroupRadio
      aria-label="LABEL_TIME"
      direction="column"
      options={slots.map(slot => ({ value: slot._id, label: written(slotTime(slot)), testID: 'timeChip' }))}
      value={value}
      onChange={id => onChange(slots.find(({ _id }) => _id === id)!)}
      style={styles.hours}
      renderItem={({ radio, option }) => {
        const isChosen = option.value === value
        return (
          <Pressable {...radio} style={state => [styles.hour, isLit(state) && styles.lit, isChosen && styles.chosen]}>
            <UIText text={option.label} weight="semiBold" color={isChosen ? 'white' : 'black87'} />
            {isChosen && <LuIcon name={check} color="white" />}
          </Pressable>
        )
      }}
    />
  )
}
