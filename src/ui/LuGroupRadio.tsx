import { Fragment, type ReactElement, type ReactNode } from 'react'
import { Pressable, View, type ViewProps } from 'react-native'
import { isLit } from './LuButton'
import { useResponsiveValue } from './responsive'
import { type ColorToken, themed, useTheme } from './theme'
import { UIText } from './UIText'

export type RadioValue = string | number | boolean
export type RadioOption<Value extends RadioValue> = { label: string; value: Value; testID?: string }

export type LuGroupRadioProps<Value extends RadioValue> = Omit<ViewProps, 'children'> & {
  options: RadioOption<Value>[]
  value?: Value
  onChange?: (value: Value) => void
  direction?: 'row' | 'column'
  /** Radios without their text, for a caller that writes it elsewhere. */
  noItemLabels?: boolean
  marginY?: number
  borderColor?: ColorToken
  disable?: boolean
  /** Wraps each radio, such as in a card. */
  renderItem?: (item: {
    children: ReactNode
    option: RadioOption<Value>
    onChange: (value: Value) => void
  }) => ReactElement
}

const useStyles = themed(theme => ({
  group: { width: '100%', alignItems: 'center', justifyContent: 'space-between' },
  item: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2), minHeight: 28 },
  ring: {
    width: 20,
    height: 20,
    borderWidth: 2,
    borderRadius: theme.radius.full,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.color('white'),
  },
  dot: { width: 10, height: 10, borderRadius: theme.radius.full, backgroundColor: theme.color('primary.500') },
}))

/** One choice out of a few that are all in view. */
export function LuGroupRadio<Value extends RadioValue>({
  options,
  value,
  onChange = () => {},
  direction = 'row',
  noItemLabels,
  marginY = 4,
  borderColor = 'gray.500',
  disable = false,
  renderItem,
  style,
  ...group
}: LuGroupRadioProps<Value>) {
  const theme = useTheme()
  const styles = useStyles()
  const width = useResponsiveValue({ base: '75%', sm: direction === 'row' ? '50%' : '100%' } as const)

  return (
    <View
      role="radiogroup"
      {...group}
      style={[styles.group, { flexDirection: direction, flexWrap: direction === 'row' ? 'wrap' : 'nowrap' }, style]}
    >
      {options.map(option => {
        const isChosen = option.value === value
        const radio = (
          <Pressable
            role="radio"
            aria-checked={isChosen}
            aria-label={noItemLabels ? option.label : undefined}
            testID={option.testID}
            disabled={disable}
            hitSlop={10}
            onPress={() => onChange(option.value)}
            style={[styles.item, !renderItem && { width, marginVertical: marginY }, { opacity: disable ? 0.48 : 1 }]}
          >
            {state => (
              <>
                <View
                  style={[
                    styles.ring,
                    { borderColor: theme.color(isChosen || isLit(state) ? 'primary.500' : borderColor) },
                  ]}
                >
                  {isChosen && <View style={styles.dot} />}
                </View>
                {!noItemLabels && <UIText style={{ flexShrink: 1 }}>{option.label}</UIText>}
              </>
            )}
          </Pressable>
        )
        return (
          <Fragment key={String(option.value)}>
            {renderItem ? renderItem({ children: radio, option, onChange }) : radio}
          </Fragment>
        )
      })}
    </View>
  )
}
