import check from 'lucide/dist/esm/icons/check.mjs'
import type { PressableProps } from 'react-native'
import type { Words } from '@/core/texts/translate'
import { ColorUtils } from '@/core/utils/ColorUtils'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'
import { LuGroupRadio, type LuGroupRadioProps, type RadioValue } from './LuGroupRadio'

type ColorChipsProps<Value extends RadioValue> = Omit<
  LuGroupRadioProps<Value>,
  'renderItem' | 'direction' | 'noItemLabels'
>

const useStyles = themed(theme => ({
  chips: { flexWrap: 'wrap', justifyContent: 'flex-start', gap: theme.space(2) },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(2),
    minHeight: 36,
    paddingHorizontal: theme.space(3),
    borderRadius: theme.radius.sm,
  },
  name: { flexShrink: 1 },
}))

/** One choice out of several that have a colour of their own, such as the types of events. */
export function ColorChips<Value extends RadioValue>({ style, ...group }: ColorChipsProps<Value>) {
  const styles = useStyles()
  return (
    <LuGroupRadio
      {...group}
      style={[styles.chips, style]}
      renderItem={({ radio, option }) => <ColorChip {...radio} label={option.label} />}
    />
  )
}

type ColorChipProps = Omit<PressableProps, 'style' | 'children'> & { label: Words }

/** A choice in a colour that its own words give it. `aria-checked` ticks it. */
export function ColorChip({ label, ...chip }: ColorChipProps) {
  const styles = useStyles()
  return (
    <LuTouchableOpacity
      {...chip}
      style={[styles.chip, { backgroundColor: ColorUtils.seedColor(String(label)), opacity: chip.disabled ? 0.48 : 1 }]}
    >
      <UIText text={label} weight="semiBold" color="black" style={styles.name} />
      {chip['aria-checked'] && <LuIcon name={check} size={16} color="black" />}
    </LuTouchableOpacity>
  )
}
