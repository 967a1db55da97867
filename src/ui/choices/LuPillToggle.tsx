import { type DimensionValue, Pressable, View } from 'react-native'
import { tabStop } from '@/ui/basics/tabStop'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

type LuPillToggleProps<Value> = {
  options: { label: string; value: Value }[]
  value: Value
  /** Told of every press, also on the option that is selected already. */
  onChange: (value: Value) => void
  width?: DimensionValue
}

const useStyles = themed(theme => ({
  track: {
    flexDirection: 'row',
    alignSelf: 'center',
    padding: 2,
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('gray.100'),
  },
  segment: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 40,
    borderRadius: theme.radius.full,
  },
  selected: { backgroundColor: theme.color('white'), ...theme.shadow(2) },
}))

/** A choice between a few views of the same thing. */
export function LuPillToggle<Value extends string | number>({
  options,
  value,
  onChange,
  width = 220,
}: LuPillToggleProps<Value>) {
  const styles = useStyles()
  const selected = options.findIndex(option => option.value === value)
  return (
    <View role="radiogroup" style={[styles.track, { width }]}>
      {options.map((option, i) => {
        const isSelected = i === selected
        return (
          <Pressable
            key={option.value}
            role="radio"
            aria-checked={isSelected}
            {...tabStop(i, selected)}
            onPress={() => onChange(option.value)}
            style={[styles.segment, isSelected && styles.selected]}
          >
            <UIText
              text={option.label}
              weight={isSelected ? 'semiBold' : 'regular'}
              color={isSelected ? 'primary.700' : 'gray.700'}
            />
          </Pressable>
        )
      })}
    </View>
  )
}
