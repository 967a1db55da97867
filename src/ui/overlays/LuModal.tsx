import { createForm, type FormApi } from 'final-form'
import arrayMutators from 'final-form-arrays'
import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react'
import { Form } from 'react-final-form'
import { View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { translate } from '@/core/texts/translate'
import { LuButton } from '@/ui/basics/LuButton'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { useSmMediaQuery } from '@/ui/theme/responsive'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'
import { FormArea } from './FormArea'
import { Overlay } from './Overlay'
import { OverlayBody } from './OverlayBody'
import { OverlayFooter } from './OverlayFooter'
import { HeaderMark, OverlayHeader } from './OverlayHeader'
import { SendButton } from './SendButton'

const widths = { sm: 400, md: 600, lg: 720, xl: 840, full: '100%' } as const

export type LuModalProps<Values extends object> = {
  isOpen: boolean
  /** Asked by every way out. The secondary button waits for its end. */
  onClose?: () => unknown
  /** The texts are keys or finished texts. */
  headingText: string
  primaryBtnText?: string
  /** This button also drops what was entered; Escape, the marks and a press outside keep it for the next opening. */
  secondaryBtnText?: string
  initialValues?: Partial<Values>
  /** The dialog stays open, and its button busy, until this has ended; whether it closes then is up to the caller. */
  onSubmit?: (values: Values, form: FormApi<Values>) => unknown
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
  /** The fields, bound by their names. */
  children?: ReactNode
}

/** A form that was closed without an answer, and what it had started from. */
type Unfinished<Values extends object> = { form: FormApi<Values>; initialValues?: Partial<Values> }

/**
 * A dialog whose body is a form. One that serves several records needs a `key` for each, so that what was entered for
 * one never shows for another.
 */
export function LuModal<Values extends object = Record<string, unknown>>(dialog: LuModalProps<Values>) {
  const unfinished = useRef<Unfinished<Values>>(undefined)
  return dialog.isOpen ? <OpenModal {...dialog} unfinished={unfinished} /> : null
}

const useStyles = themed(theme => ({
  box: { overflow: 'hidden' },
  // The page stays in sight above.
  small: { flex: 1, alignSelf: 'stretch', marginTop: 58 },
  wide: { maxWidth: '94%', maxHeight: '94%', borderRadius: theme.radius.sm, ...theme.shadow(3) },
  body: { flexGrow: 1 },
}))

function OpenModal<Values extends object>({
  unfinished,
  onClose,
  headingText,
  primaryBtnText,
  secondaryBtnText,
  initialValues,
  onSubmit,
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
  children,
}: LuModalProps<Values> & { unfinished: RefObject<Unfinished<Values> | undefined> }) {
  const theme = useTheme()
  const styles = useStyles()
  const insets = useSafeAreaInsets()
  const isSmall = useSmMediaQuery()
  const heading = translate(headingText)

  // What it answers is no list of errors: a failed request must leave the form valid, for another try.
  async function submit(values: Values, form: FormApi<Values>) {
    await onSubmit?.(values, form)
    unfinished.current = undefined
  }
  const [form] = useState(() => {
    const left = unfinished.current
    if (!left || !isSame(left.initialValues, initialValues)) {
      return createForm<Values>({ onSubmit: submit, initialValues, mutators: { ...arrayMutators } })
    }
    left.form.setConfig('onSubmit', submit)
    return left.form
  })
  useEffect(() => {
    unfinished.current = undefined
  }, [unfinished])

  function close() {
    unfinished.current = { form, initialValues }
    onClose?.()
  }
  async function cancel() {
    await onClose?.()
    form.restart()
  }

  return (
    <Overlay isOpen onClose={close} label={heading} at={isSmall ? 'bottom' : 'center'}>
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
        <Form<Values>
          form={form}
          onSubmit={submit}
          initialValues={initialValues}
          // A record that arrives late fills the form; what someone has begun to enter outlives a refetch.
          initialValuesEqual={(before, now) => form.getState().dirty || isSame(before, now)}
          subscription={{ valid: true, validating: true, submitting: true }}
        >
          {({ valid, validating, submitting }) => (
            <FormArea onSubmit={() => !submitDisabled && !loading && form.submit()}>
              <OverlayBody style={styles.body} contentContainerStyle={[styles.body, { padding: bodyPadding }]}>
                {children}
              </OverlayBody>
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
    </Overlay>
  )
}

/** By content: callers often write the values anew at every drawing. */
const isSame = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b)
