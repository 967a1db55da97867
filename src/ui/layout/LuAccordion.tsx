import chevronDown from 'lucide/dist/esm/icons/chevron-down.mjs'
import chevronUp from 'lucide/dist/esm/icons/chevron-up.mjs'
import { type ReactNode, useState } from 'react'
import { Pressable, View } from 'react-native'
import { isLit } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { UIText, type UITextProps } from '@/ui/basics/UIText'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'
import { Collapse } from './Collapse'

type LuAccordionProps = {
  /** A key, or the finished text. */
  title: string
  initiallyOpen?: boolean
  /** Holds it open or closed: the owner follows the user through `onToggle`, as where only one of several may be open. */
  isOpen?: boolean
  onToggle?: (isOpen: boolean) => void
  iconName?: IconShape
  /** In place of an icon. */
  picture?: ReactNode
  borderWidth?: number
  borderColor?: ColorToken
  borderRadius?: number
  /** The room beside and above the title. */
  pxSummary?: number
  pySummary?: number
  fontSize?: UITextProps['size']
  fontWeight?: UITextProps['weight']
  testID?: string
  /** A button beside the title, such as a bin. */
  action?: ReactNode
  /** A section without content is a title alone. */
  children?: ReactNode
}

const useStyles = themed(theme => ({
  summary: { flexDirection: 'row', alignItems: 'center', gap: theme.space(4), minHeight: 44 },
  title: { flex: 1 },
  // Over the row of the title, not in it: a press on the one is none on the other.
  action: { position: 'absolute', top: 0, bottom: 0, right: 36, justifyContent: 'center' },
  details: { paddingVertical: theme.space(2), paddingHorizontal: theme.space(4) },
}))

/** A section that folds away under its title. */
export function LuAccordion({
  title,
  initiallyOpen = false,
  isOpen: wanted,
  onToggle,
  iconName,
  picture,
  borderWidth = 1,
  borderColor = 'black87',
  borderRadius = 2,
  pxSummary = 8,
  pySummary = 12,
  fontSize = 12,
  fontWeight = 'semiBold',
  testID,
  action,
  children,
}: LuAccordionProps) {
  const theme = useTheme()
  const styles = useStyles()
  const [isOpenHere, setOpen] = useState(initiallyOpen)
  const isOpen = wanted ?? isOpenHere
  const isShown = isOpen && Boolean(children)

  return (
    <View testID={testID} style={{ borderWidth, borderRadius, borderColor: theme.color(borderColor) }}>
      <View>
        <View role="heading" aria-level={3}>
          <Pressable
            role="button"
            aria-expanded={isShown}
            disabled={!children}
            onPress={() => {
              setOpen(!isOpen)
              onToggle?.(!isOpen)
            }}
            style={state => [
              styles.summary,
              {
                borderRadius,
                paddingHorizontal: pxSummary,
                paddingVertical: pySummary,
                backgroundColor: theme.color(isShown ? 'blueLight' : isLit(state) ? 'primary.50' : 'white'),
              },
            ]}
          >
            {picture}
            {iconName && (
              <View testID="arrowBack">
                <LuIcon name={iconName} color="black54" />
              </View>
            )}
            <UIText
              text={title}
              size={fontSize}
              weight={fontWeight}
              color={isShown ? 'black87' : 'darkBlack'}
              style={[styles.title, action ? { marginRight: 32 } : undefined]}
            />
            {children && (
              <LuIcon name={isOpen ? chevronUp : chevronDown} color={isOpen ? 'primary.500' : 'darkBlack'} />
            )}
          </Pressable>
        </View>
        {action && <View style={styles.action}>{action}</View>}
      </View>
      {children && (
        <Collapse isOpen={isOpen}>
          <View style={styles.details}>{children}</View>
        </Collapse>
      )}
    </View>
  )
}
