import { Fragment, type ReactElement, type ReactNode } from 'react'
import { Pressable, type PressableProps, View, type ViewProps } from 'react-native'
import { translate, type Words } from '@/core/texts/translate'
import { isLit } from '@/ui/basics/LuButton'
import { HitSlop, layerless } from '@/ui/basics/LuTouchableOpacity'
import { tabStop } from '@/ui/basics/tabStop'
import { UIText } from '@/ui/basics/UIText'
import { useResponsiveValue } from '@/ui/theme/responsive'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'

export type RadioValue = string | number | boolean
export type RadioOption<Value extends RadioValue> = { label: Words; value: Value; testID?: string }

export type LuGroupRadioProps<Value extends RadioValue> = Omit<ViewProps, 'children'> & {
  options: RadioOption<Value>[]
  value?: Value
  /** Chosen as long as there is no value. */
  defaultValue?: Value
  /** Told of every press, also on the option that is chosen already. */
  onChange?: (value: Value) => void
  /** That of the form field. */
  name?: string
  direction?: 'row' | 'column'
  /** Radios without their text, for a caller that writes it elsewhere. */
  noItemLabels?: boolean
  marginY?: number
  borderColor?: ColorToken
  disable?: boolean
  /** Draws an option in its own way: `radio` makes anything pressable the radio, `children` is its mark. */
  renderItem?: (item: { radio: PressableProps; children: ReactNode; option: RadioOption<Value> }) => ReactElement
}

const useStyles = themed(theme => ({
  row: { width: '100%', flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  column: { width: '100%' },
  item: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2), minHeight: 36 },
}))

/** One choice out of a few that are all in view. */
export function LuGroupRadio<Value extends RadioValue>({
  options,
  defaultValue,
  value = defaultValue,
  onChange,
  direction = 'row',
  noItemLabels,
  marginY = 4,
  borderColor,
  disable = false,
  renderItem,
  style,
  ...group
}: LuGroupRadioProps<Value>) {
  const styles = useStyles()
  const width = useResponsiveValue({ base: '75%', sm: direction === 'row' ? '50%' : '100%' } as const)
  const chosen = options.findIndex(option => option.value === value)

  return (
    <View
      role="radiogroup"
      {...group}
      aria-label={group['aria-label'] && translate(group['aria-label'])}
      style={[styles[direction], style]}
    >
      {options.map((option, i) => {
        const isChosen = i === chosen
        const radio: PressableProps = {
          role: 'radio',
          'aria-checked': isChosen,
          'aria-label': translate(option.label),
          testID: option.testID,
          disabled: disable,
          onPress: () => onChange?.(option.value),
          ...tabStop(i, chosen),
        }
        if (renderItem) {
          const children = <RadioMark isChosen={isChosen} color={borderColor} />
          return <Fragment key={String(option.value)}>{renderItem({ radio, children, option })}</Fragment>
        }
        return (
          <Pressable
            key={String(option.value)}
            {...radio}
            hitSlop={10}
            style={[layerless, styles.item, { width, marginVertical: marginY, opacity: disable ? 0.48 : 1 }]}
          >
            {state => (
              <>
                {!disable && <HitSlop />}
                <RadioMark isChosen={isChosen} color={isLit(state) ? 'primary.600' : borderColor} />
                {!noItemLabels && <UIText text={option.label} style={{ flexShrink: 1 }} />}
              </>
            )}
          </Pressable>
        )
      })}
    </View>
  )
}

type RadioMarkProps = { isChosen: boolean; size?: number; color?: ColorToken }

/** The ring of a radio, with a dot once it is chosen. */
export function RadioMark({ isChosen, size = 20, color = 'gray.500' }: RadioMarkProps) {
  const theme = useTheme()
  const ring = theme.color(isChosen ? 'primary.600' : color)
  return (
    <View
      style={{
        width: size,
        height: size,
        borderWidth: 2,
        borderRadius: size,
        borderColor: ring,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: theme.color('white'),
        flexShrink: 0,
      }}
    >
      {/* All border, as a ground would be gone where the device chooses the colours. */}
      {isChosen && <View style={{ borderWidth: size / 4, borderRadius: size, borderColor: ring }} />}
    </View>
  )
}
