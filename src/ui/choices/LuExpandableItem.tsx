import type { ReactNode } from 'react'
import { Pressable, type PressableProps, View } from 'react-native'
import { isLit } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { themed, useTheme } from '@/ui/theme/theme'
import { RadioMark } from './LuGroupRadio'

export type LuExpandableItemProps = {
  title: string
  /** Puts the time and the amount under the title. */
  compact?: boolean
  timeRange?: string
  amount?: string
  /** Another amount is on its way. */
  isAmountPale?: boolean
  description?: string
  /** Beside the amount, such as a button that explains it. */
  rightChild?: ReactNode
  leftIcon?: IconShape
  /** The address of a picture, in place of the icon. */
  src?: string
  /** What the chosen card shows below; built anew whenever it opens. */
  children?: ReactNode
  /** Both come from the `LuExpandable` around it. */
  expanded?: boolean
  radio?: PressableProps
}

const useStyles = themed(theme => ({
  card: {
    marginVertical: theme.space(2),
    borderWidth: 2,
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('white'),
  },
  summary: { padding: theme.space(4), gap: theme.space(3) },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: theme.space(4) },
  heading: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: theme.space(6) },
  badge: {
    width: 40,
    height: 40,
    borderRadius: theme.radius.full,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.color('bluishPurple'),
  },
  amount: { flexDirection: 'row', alignItems: 'center', gap: theme.space(1) },
  details: {
    marginHorizontal: theme.space(4),
    paddingVertical: theme.space(4),
    borderTopWidth: 1,
    borderTopColor: theme.color('black12'),
  },
}))

/** One option of a `LuExpandable`. */
export function LuExpandableItem({
  title,
  compact,
  timeRange = '',
  amount = '',
  isAmountPale = false,
  description,
  rightChild,
  leftIcon,
  src,
  children,
  expanded = false,
  radio,
}: LuExpandableItemProps) {
  const theme = useTheme()
  const styles = useStyles()
  const hasBadge = Boolean(leftIcon || src)
  const isChosen = !!radio?.['aria-checked']

  return (
    <View style={[styles.card, { borderColor: theme.color(isChosen ? 'primary.300' : 'black12') }]}>
      {/* All of it can be pressed. Keyboards and screen readers use the radio inside, and then what stands beside the amount. */}
      <Pressable
        testID={`${title.replace(' ', '')}Accordion`}
        role="none"
        accessible={false}
        tabIndex={-1}
        onPress={radio?.onPress}
        style={state => [styles.summary, isLit(state) && { backgroundColor: theme.color('primary12') }]}
      >
        <Pressable role="radio" {...radio} style={[styles.row, { alignItems: hasBadge ? 'center' : 'flex-start' }]}>
          <View style={styles.heading}>
            {hasBadge && (
              <View style={styles.badge}>
                {leftIcon ? (
                  <LuIcon name={leftIcon} size={20} color="primary.300" />
                ) : (
                  <UIImage source={src} width={16} height={16} />
                )}
              </View>
            )}
            <View style={{ flexShrink: 1, gap: theme.space(2) }}>
              <UIText text={title} size={16} weight="semiBold" />
              {compact && timeRange + amount !== '' && (
                <UIText testID="timeAndAmt" weight="semiBold">{`${timeRange} | ${amount}`}</UIText>
              )}
            </View>
          </View>
          <RadioMark isChosen={isChosen} size={18} color="primary.600" />
        </Pressable>

        {description && (
          <>
            <UIText text={description} size={12} color="black60" />
            <View style={[styles.row, { alignItems: 'center' }]}>
              <UIText weight="semiBold" style={{ flexShrink: 1 }}>
                {timeRange}
              </UIText>
              <View style={styles.amount}>
                <UIText testID="totalAmount" weight="semiBold" style={isAmountPale && { opacity: 0.4 }}>
                  {amount}
                </UIText>
                {rightChild}
              </View>
            </View>
          </>
        )}
      </Pressable>
      {expanded && children && <View style={styles.details}>{children}</View>}
    </View>
  )
}
