import type { FormApi } from 'final-form'
import { type ReactNode, type RefObject, use, useCallback, useEffect, useLayoutEffect, useState } from 'react'
import { Form } from 'react-final-form'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { LuButton, type LuButtonProps } from '@/ui/basics/LuButton'
import { PageTopContext } from '@/ui/basics/PageScroll'
import { useSmMediaQuery } from '@/ui/theme/responsive'
import { FormArea } from './FormArea'
import { HoldContext, OnLayerContext } from './formContexts'
import { type FormOwner, type FormSession, putBack, resumeSession, takeIn } from './formSession'
import { OverlayBody } from './OverlayBody'
import { OverlayFooter } from './OverlayFooter'

type ButtonLook = Omit<LuButtonProps, 'onPress' | 'children' | 'isDisabled' | 'isLoading'>

export type EditorFormProps<Values extends object> = FormOwner<Values> & {
  /** What the fields start from. A record that is read anew comes in; what was typed stays. */
  initialValues?: Partial<Values>
  submitText?: string
  /** An empty text leaves out the button. */
  cancelText?: string
  /** In place of closing the form. */
  onCancel?: (form: FormApi<Values>) => unknown
  /** What sets the buttons apart from those of other forms. */
  submitButton?: ButtonLook
  cancelButton?: ButtonLook
  buttonsAlign?: ViewStyle['justifyContent']
  /** The button is off as long as a field is wrong. Otherwise a press on it leads to that field. */
  isOffWhileWrong?: boolean
  /** For what the fields don't know. */
  isDisabled?: boolean
  isLoading?: boolean
  /** What the form is for, where no heading around it says so. */
  label?: string
  /** Of what holds the fields. */
  style?: StyleProp<ViewStyle>
  /** Keeps what was entered and neither sent nor cancelled for the next opening. */
  unsent?: RefObject<FormSession<Values> | undefined>
  /** The fields, bound by their names with `LuField`. What depends on other fields asks `useFormState`. */
  children?: ReactNode
}

/**
 * The form of every card, dialog, sheet and side panel. A screen names what the fields start from, the fields, and the
 * write:
 *
 *   <EditorForm initialValues={camp} onSubmit={camp => updateCamp({ campId, body: { camp } })} onClose={close}>
 *     <LuField name="title" validate={required}>{input => <LuInput {...input} label="LABEL_TITLE" />}</LuField>
 *   </EditorForm>
 *
 * The rest is done here: however often it is pressed, the form is sent once; a file on its way is waited for; the first
 * field that is wrong takes the focus; what was typed outlives a refusal and a refetch.
 */
export function EditorForm<Values extends object = Record<string, unknown>>(editor: EditorFormProps<Values>) {
  const { initialValues, onClose, onCancel = cancel, unsent, isDisabled = false, isLoading = false } = editor
  const toTop = use(PageTopContext)
  const [{ session, typed }] = useState(() => resumeSession(unsent?.current, initialValues))
  const { form } = session

  useLayoutEffect(() => {
    session.owner = { ...editor, toTop }
    takeIn(session, initialValues)
  })
  useEffect(() => {
    if (unsent) unsent.current = session
    if (typed) putBack(session.form, typed)
    return () => {
      session.owner = undefined
    }
  }, [session, typed, unsent])

  const [holds, setHolds] = useState(0)
  const hold = useCallback(() => {
    setHolds(count => count + 1)
    return () => setHolds(count => count - 1)
  }, [])
  const isHeld = isLoading || holds > 0
  const [faults, setFaults] = useState(0)

  async function send() {
    if (isHeld || isDisabled) return
    await form.submit()
    if (form.getState().submitFailed) setFaults(count => count + 1)
  }
  async function cancel() {
    await onClose?.()
    form.restart()
  }

  return (
    <Form<Values>
      form={form}
      onSubmit={session.submit}
      subscription={{ valid: true, validating: true, submitting: true }}
    >
      {({ valid, validating, submitting }) => (
        <FormArea label={editor.label} faults={faults} onSubmit={send}>
          <HoldContext value={hold}>
            <Parts
              {...editor}
              onCancel={() => onCancel(form)}
              onSubmit={send}
              isDisabled={isDisabled || (!!editor.isOffWhileWrong && (!valid || validating))}
              isLoading={isHeld || submitting}
            />
          </HoldContext>
        </FormArea>
      )}
    </Form>
  )
}

type PartsProps = Omit<EditorFormProps<never>, 'initialValues' | 'onSubmit' | 'onCancel' | 'onDone' | 'unsent'> & {
  onSubmit: () => unknown
  onCancel: () => unknown
}

/** On a layer the fields scroll and the buttons stay in sight below them; on a page all of it scrolls together. */
function Parts({
  submitText = 'BTN_SAVE',
  onClose,
  cancelText = onClose && 'BTN_CANCEL',
  buttonsAlign = 'flex-end',
  style,
  children,
  ...editor
}: PartsProps) {
  const isOnLayer = use(OnLayerContext)
  const isSmall = useSmMediaQuery()
  const size: ViewStyle = isSmall ? { flex: 1 } : { minWidth: 120 }

  const cancelButton = cancelText && (
    <LuButton
      variant="outline"
      testID="cancelBtn"
      {...editor.cancelButton}
      onPress={editor.onCancel}
      style={[size, editor.cancelButton?.style]}
    >
      {cancelText}
    </LuButton>
  )
  const submitButton = submitText && (
    <LuButton
      testID="saveBtn"
      {...editor.submitButton}
      onPress={editor.onSubmit}
      isDisabled={editor.isDisabled}
      isLoading={editor.isLoading}
      style={[(cancelButton || isOnLayer) && size, editor.submitButton?.style]}
    >
      {submitText}
    </LuButton>
  )

  if (!isOnLayer) {
    return (
      <View style={[{ gap: 16 }, style]}>
        {children}
        {cancelButton ? (
          <View style={{ flexDirection: 'row', justifyContent: buttonsAlign, gap: 16 }}>
            {cancelButton}
            {submitButton}
          </View>
        ) : (
          submitButton
        )}
      </View>
    )
  }
  return (
    <>
      <OverlayBody style={{ flexGrow: 1 }} contentContainerStyle={[{ flexGrow: 1, gap: 12, padding: 24 }, style]}>
        {children}
      </OverlayBody>
      {(cancelButton || submitButton) && (
        <OverlayFooter align={buttonsAlign}>
          {cancelButton}
          {submitButton}
        </OverlayFooter>
      )}
    </>
  )
}
