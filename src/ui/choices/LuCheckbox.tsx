import check from 'lucide/dist/esm/icons/check.mjs'
import { type ReactNode, use } from 'react'
import { Pressable, type PressableProps, View } from 'react-native'
import { isWords, translate, type Written } from '@/core/texts/translate'
import { isLit } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { HitSlop, layerless } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { FieldErrorContext } from '@/ui/entries/FieldErrorContext'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'

type LuCheckboxProps = Omit<PressableProps, 'style' | 'children' | 'onPress' | 'disabled'> & {
  isChecked?: boolean
  onChange?: (isChecked: boolean) => void
  isDisabled?: boolean
  /** What the box stands for in a list. */
  value?: string
  /** The mark in a checked box; a minus tells that only some are chosen. */
  iconName?: IconShape
  colorScheme?: 'primary' | 'success'
  textColor?: ColorToken
  /** For a label that is higher than a line, such as a person. */
  isCentered?: boolean
  /** The label. A box without one needs an `aria-label`. */
  children?: ReactNode | Written
}

const useStyles = themed(theme => ({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: theme.space(2) },
  centered: { alignItems: 'center' },
  box: {
    width: 20,
    height: 20,
    borderWidth: 2,
    borderRadius: theme.radius.sm,
    alignItems: 'center',
    justifyContent: 'center',
  },
}))

export function LuCheckbox({
  isChecked = false,
  onChange,
  isDisabled = false,
  iconName = check,
  colorScheme = 'primary',
  textColor,
  isCentered = false,
  children,
  ...box
}: LuCheckboxProps) {
  const theme = useTheme()
  const styles = useStyles()
  const { errorId, isInvalid } = use(FieldErrorContext)
  const filled = `${colorScheme}.600` as const
  return (
    <Pressable
      role="checkbox"
      aria-checked={isChecked && iconName !== check ? 'mixed' : isChecked}
      {...(isInvalid && { 'aria-invalid': true, 'aria-describedby': errorId })}
      hitSlop={10}
      {...box}
      aria-label={box['aria-label'] ? translate(box['aria-label']) : children ? undefined : box.testID}
      disabled={isDisabled}
      onPress={() => onChange?.(!isChecked)}
      style={[layerless, styles.row, isCentered && styles.centered, { opacity: isDisabled ? 0.48 : 1 }]}
    >
      {state => (
        <>
          {!isDisabled && <HitSlop />}
          <View
            style={[
              styles.box,
              {
                borderColor: theme.color(isChecked || isLit(state) ? filled : 'gray.500'),
                backgroundColor: theme.color(isChecked ? filled : 'white'),
              },
            ]}
          >
            {isChecked && <LuIcon name={iconName} size={14} color="white" strokeWidth={3.5} />}
          </View>
          {isWords(children) ? <UIText text={children} color={textColor} style={{ flexShrink: 1 }} /> : children}
        </>
      )}
    </Pressable>
  )
}
