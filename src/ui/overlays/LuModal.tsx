import { useRef } from 'react'
import { View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { translate } from '@/core/texts/translate'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { useSmMediaQuery } from '@/ui/theme/responsive'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'
import { EditorForm, type EditorFormProps } from './EditorForm'
import type { FormSession } from './formSession'
import { Overlay } from './Overlay'
import { HeaderMark, OverlayHeader } from './OverlayHeader'

const widths = { sm: 400, md: 600, lg: 720, xl: 840, full: '100%' } as const

type FormProps = 'initialValues' | 'onSubmit' | 'refetch' | 'onDone' | 'unsent' | 'children'

export type LuModalProps<Values extends object> = Pick<EditorFormProps<Values>, FormProps> & {
  isOpen: boolean
  /** Asked by every way out, and after a success. The secondary button waits for its end. */
  onClose?: () => unknown
  /** The texts are keys or finished texts. */
  headingText: string
  primaryBtnText?: string
  /** This button also drops what was entered; Escape, the marks and a press outside keep it for the next opening. */
  secondaryBtnText?: string
  loading?: boolean
  submitDisabled?: boolean
  /** A way back before the heading. */
  iconName?: IconShape
  /** The close mark shows on small screens, too. */
  showCloseButton?: boolean
  hideFooter?: boolean
  btnAlignment?: ViewStyle['justifyContent']
  btnBgColor?: ColorToken
  bgColor?: ColorToken
  bodyPadding?: number
  /** Sizes count on wide screens; on small ones the dialog fills the screen. */
  size?: keyof typeof widths
  modalSize?: keyof typeof widths
  contentHeight?: ViewStyle['height']
  height?: ViewStyle['height']
  minH?: ViewStyle['minHeight']
}

/**
 * A dialog whose body is an `EditorForm`. One that serves several records needs a `key` for each, so that what was
 * entered for one never shows for another.
 */
export function LuModal<Values extends object = Record<string, unknown>>(dialog: LuModalProps<Values>) {
  const unsent = useRef<FormSession<Values>>(undefined)
  return dialog.isOpen ? <OpenModal unsent={unsent} {...dialog} /> : null
}

const useStyles = themed(theme => ({
  box: { overflow: 'hidden' },
  // The page stays in sight above.
  small: { flex: 1, alignSelf: 'stretch', marginTop: 58 },
  wide: { maxWidth: '94%', maxHeight: '94%', borderRadius: theme.radius.sm, ...theme.shadow(3) },
}))

function OpenModal<Values extends object>({
  onClose,
  headingText,
  primaryBtnText = '',
  secondaryBtnText = '',
  loading,
  submitDisabled,
  iconName,
  showCloseButton,
  hideFooter,
  btnAlignment,
  btnBgColor,
  bgColor = 'white',
  bodyPadding = 24,
  size = 'md',
  modalSize = size,
  height,
  contentHeight = height,
  minH,
  ...form
}: LuModalProps<Values>) {
  const theme = useTheme()
  const styles = useStyles()
  const insets = useSafeAreaInsets()
  const isSmall = useSmMediaQuery()
  const heading = translate(headingText)

  return (
    <Overlay isOpen onClose={() => onClose?.()} label={heading} at={isSmall ? 'bottom' : 'center'}>
      <View
        style={[
          styles.box,
          { backgroundColor: theme.color(bgColor) },
          isSmall ? styles.small : styles.wide,
          isSmall
            ? { paddingBottom: insets.bottom }
            : { width: widths[modalSize], height: contentHeight, minHeight: minH },
        ]}
      >
        <OverlayHeader
          title={heading}
          tone="tenant"
          start={
            iconName && <HeaderMark icon={iconName} color="white" onPress={() => onClose?.()} testID="backArrow" />
          }
          onClose={showCloseButton || !isSmall ? () => onClose?.() : undefined}
        />
        <EditorForm<Values>
          {...form}
          onClose={onClose}
          cancelText={hideFooter ? '' : secondaryBtnText}
          cancelButton={{ testID: `${translate(secondaryBtnText)}Btn` }}
          submitText={hideFooter ? '' : primaryBtnText}
          submitButton={{
            testID: `${translate(primaryBtnText)}Btn`,
            isLoadingText: primaryBtnText,
            backgroundColor: btnBgColor,
          }}
          buttonsAlign={btnAlignment}
          isOffWhileWrong
          isDisabled={submitDisabled}
          isLoading={loading}
          style={{ gap: 0, padding: bodyPadding }}
        />
      </View>
    </Overlay>
  )
}
