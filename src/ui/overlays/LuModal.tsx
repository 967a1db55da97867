import { type ReactNode, type RefObject, useRef } from 'react'
import { Form } from 'react-final-form'
import { View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { translate } from '@/core/texts/translate'
import { useClearOfNotices } from '@/ui/basics/clearOfNotices'
import { LuButton } from '@/ui/basics/LuButton'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { hasEntries, useEntriesOnOverlay, useEntriesOnPage } from '@/ui/entries/entries'
import { FormArea } from '@/ui/entries/FormArea'
import type { FormSession, FormWrite } from '@/ui/entries/formSession'
import { KeptHint } from '@/ui/entries/KeptHint'
import { isUnsent } from '@/ui/entries/keptForms'
import { SendButton } from '@/ui/entries/SendButton'
import { useFormSession } from '@/ui/entries/useFormSession'
import { useSmMediaQuery } from '@/ui/theme/responsive'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'
import { FormOverlay } from './FormOverlay'
import { OverlayBody } from './OverlayBody'
import { OverlayFooter } from './OverlayFooter'
import { HeaderMark, OverlayHeader } from './OverlayHeader'

const widths = { sm: 400, md: 600, lg: 720, xl: 840, full: '100%' } as const

export type LuModalProps<Values extends object> = Omit<FormWrite<Values>, 'onSave'> & {
  isOpen: boolean
  /** Asked by every way out. The secondary button waits for its end. */
  onClose?: () => unknown
  /** The texts are keys or finished texts. */
  headingText: string
  primaryBtnText?: string
  /** This button also drops what was entered; the marks keep it for the next opening. */
  secondaryBtnText?: string
  /**
   * For a dialog that begins anew at each opening: hands out what somebody enters of its values. Whatever would take that
   * away by mistake asks first. It keeps its identity.
   */
  entered?: (values: Partial<Values>) => unknown
  /** For what somebody has chosen in a dialog that keeps it beside its form: it, too, is asked for before it goes. */
  hasChoices?: boolean
  /** Hands out what its write does. The dialog closes once the school has done it, and stays when it was refused. */
  onSubmit?: FormWrite<Values>['onSave']
  /** It has no fields: Enter confirms it at once. */
  isQuestion?: boolean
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
  /** Stays in sight however far the fields have been scrolled: over them, or above the buttons where there is little room. */
  notice?: ReactNode
  /** The fields, bound by their names. */
  children?: ReactNode
}

/**
 * A dialog whose body is a form. Escape, the way back and a press outside ask before they take away what was entered,
 * unless it waits under the name of the form (`keptAs`). One that serves several records needs a `key` for each, so that
 * what was entered for one never shows for another.
 */
export function LuModal<Values extends object = Record<string, unknown>>(dialog: LuModalProps<Values>) {
  const unsent = useRef<FormSession<Values>>(undefined)
  const isSmall = useSmMediaQuery()
  useEntriesOnPage(() => isUnsent(unsent.current))

  // Whoever was asked has given it up. What is on its way to the school is shown again, as busy as it is.
  function discard() {
    if (!unsent.current?.form.getState().submitting) unsent.current = undefined
    void dialog.onClose?.()
  }

  return (
    <FormOverlay
      isOpen={dialog.isOpen}
      onClose={discard}
      label={translate(dialog.headingText)}
      at={isSmall ? 'bottom' : 'center'}
    >
      <OpenModal {...dialog} unsent={unsent} />
    </FormOverlay>
  )
}

const useStyles = themed(theme => ({
  box: { overflow: 'hidden' },
  // The page stays in sight above.
  small: { flex: 1, alignSelf: 'stretch', marginTop: 58 },
  wide: { maxWidth: '94%', maxHeight: '94%', borderRadius: theme.radius.sm, ...theme.shadow(3) },
  body: { flexGrow: 1 },
  fields: { flexGrow: 1, flexShrink: 1 },
  notice: { padding: theme.space(3) },
  noticeAbove: { position: 'absolute', top: 0, right: 0, width: '100%', maxWidth: 400 },
}))

function OpenModal<Values extends object>({
  unsent,
  onClose,
  headingText,
  primaryBtnText,
  secondaryBtnText,
  initialValues,
  latest,
  onSubmit,
  isQuestion,
  refetch,
  onSaved = () => onClose?.(),
  keptAs,
  entered,
  hasChoices = false,
  loading = false,
  submitDisabled = false,
  iconName,
  showCloseButton,
  hideFooter,
  btnAlignment = 'flex-end',
  btnBgColor,
  bgColor = 'white',
  bodyPadding = 24,
  size = 'md',
  modalSize = size,
  height,
  contentHeight = height,
  minH,
  notice,
  children,
}: LuModalProps<Values> & { unsent: RefObject<FormSession<Values> | undefined> }) {
  const theme = useTheme()
  const styles = useStyles()
  const insets = useSafeAreaInsets()
  const isSmall = useSmMediaQuery()
  const heading = translate(headingText)

  const { form, submit, isResumed } = useFormSession<Values>(
    { initialValues, latest, onSave: onSubmit, refetch, onSaved, keptAs },
    unsent,
  )
  useEntriesOnOverlay(() => hasChoices || (!keptAs && hasEntries(form)))
  const close = () => void onClose?.()

  async function cancel() {
    await onClose?.()
    form.restart()
  }

  return (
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
        start={iconName && <HeaderMark icon={iconName} color="white" onPress={close} testID="backArrow" />}
        onClose={showCloseButton || !isSmall ? close : undefined}
      />
      <Form<Values> form={form} onSubmit={submit} subscription={{ valid: true, validating: true, submitting: true }}>
        {({ valid, validating, submitting }) => (
          <FormArea
            form={entered && form}
            entered={entered}
            isQuestion={isQuestion}
            onSubmit={() => !submitDisabled && !loading && form.submit()}
          >
            <View style={styles.fields}>
              <OverlayBody style={styles.body} contentContainerStyle={[styles.body, { padding: bodyPadding }]}>
                {keptAs && isResumed && <KeptHint />}
                {children}
              </OverlayBody>
              {notice && <OwnNotice>{notice}</OwnNotice>}
            </View>
            {!hideFooter && (primaryBtnText || secondaryBtnText) && (
              <OverlayFooter align={btnAlignment}>
                {secondaryBtnText && (
                  <LuButton
                    variant="outline"
                    testID={`${translate(secondaryBtnText)}Btn`}
                    onPress={cancel}
                    style={isSmall && { flex: 1 }}
                  >
                    {secondaryBtnText}
                  </LuButton>
                )}
                {primaryBtnText && (
                  <SendButton
                    testID={`${translate(primaryBtnText)}Btn`}
                    isDisabled={!valid || validating || submitDisabled}
                    isLoading={loading || submitting}
                    isLoadingText={primaryBtnText}
                    backgroundColor={btnBgColor}
                    style={isSmall && { flex: 1 }}
                  >
                    {primaryBtnText}
                  </SendButton>
                )}
              </OverlayFooter>
            )}
          </FormArea>
        )}
      </Form>
    </View>
  )
}

/** The notices of the window stay off it as off the head. */
function OwnNotice({ children }: { children: ReactNode }) {
  const styles = useStyles()
  const isSmall = useSmMediaQuery()
  return (
    <View ref={useClearOfNotices('top')} style={[styles.notice, !isSmall && styles.noticeAbove]}>
      {children}
    </View>
  )
}
