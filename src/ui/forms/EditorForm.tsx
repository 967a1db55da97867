import { type ReactNode, use } from 'react'
import { Form, type FormRenderProps, useForm, useFormState } from 'react-final-form'
import { View, type ViewStyle } from 'react-native'
import { LuButton, type LuButtonProps } from '@/ui/basics/LuButton'
import { PageTopContext } from '@/ui/basics/PageScroll'
import { FormArea } from '@/ui/entries/FormArea'
import type { FormWrite } from '@/ui/entries/formSession'
import { KeptHint } from '@/ui/entries/KeptHint'
import { SendButton } from '@/ui/entries/SendButton'
import { useFormSession } from '@/ui/entries/useFormSession'
import { OverlayBody } from '@/ui/overlays/OverlayBody'
import { OverlayFooter } from '@/ui/overlays/OverlayFooter'
import { PageButtons } from '@/ui/overlays/PageButtons'

type EditorAreaProps = Pick<LuButtonProps, 'colorScheme' | 'testID'> & {
  /** What the form is for, where no heading tells. */
  label?: string
  /**
   * Where the form stands, and with it how its buttons do: on a "card" at its end, on a "page" of its own over the full
   * width, in a "panel" (a sheet or a side panel) at the foot, while the fields scroll.
   */
  at?: 'card' | 'page' | 'panel'
  submitText?: string
  /** Keeps the button off while a field is wrong. */
  waitsForValid?: boolean
  /** Brings the button that gives up. */
  onCancel?: () => void
  cancelText?: string
  /** In place of the usual ones; a `SendButton` among them sends the form. */
  buttons?: ReactNode
  /** Says that the fields hold what was typed at an earlier visit. */
  isResumed?: boolean
  /** Of what holds the fields. */
  style?: ViewStyle
  children: ReactNode
}

const equal = { flexGrow: 1, flexBasis: 120, maxWidth: 200 }

/** The fields and buttons of a form that is kept around it, as that of a list of which one entry is open. */
export function EditorArea({
  label,
  at = 'card',
  submitText = 'BTN_SAVE',
  waitsForValid = false,
  onCancel,
  cancelText = 'BTN_CANCEL',
  style,
  colorScheme,
  testID = 'saveBtn',
  onSend,
  children,
  buttons: ownButtons,
  isResumed = false,
}: EditorAreaProps & { onSend: () => unknown }) {
  const form = useForm()
  const { submitting, valid } = useFormState({ subscription: { submitting: true, valid: true } })
  const width = { card: equal, page: undefined, panel: { flex: 1, maxWidth: 240 } }[at]
  const buttons = ownButtons ?? (
    <>
      {onCancel && (
        <LuButton variant="outline" testID="cancelBtn" onPress={onCancel} style={width}>
          {cancelText}
        </LuButton>
      )}
      <SendButton
        colorScheme={colorScheme}
        testID={testID}
        isDisabled={waitsForValid && !valid}
        isLoading={submitting}
        style={width}
      >
        {submitText}
      </SendButton>
    </>
  )
  return (
    <FormArea form={form} label={label} onSubmit={onSend} returnSends={at === 'page'}>
      {at === 'panel' ? (
        <>
          <OverlayBody contentContainerStyle={{ gap: 12, padding: 24, ...style }}>
            {isResumed && <KeptHint />}
            {children}
          </OverlayBody>
          <OverlayFooter>{buttons}</OverlayFooter>
        </>
      ) : (
        <View style={{ gap: at === 'page' ? 8 : 16, ...style }}>
          {isResumed && <KeptHint />}
          {children}
          <PageButtons look={at === 'page' ? 'column' : 'row'}>{buttons}</PageButtons>
        </View>
      )}
    </FormArea>
  )
}

type EditorFormProps<Values extends object> = Omit<EditorAreaProps, 'children'> &
  FormWrite<Values> & { children: ReactNode | ((state: FormRenderProps<Values>) => ReactNode) }

/**
 * The form of every card, sheet and side panel; a `LuModal` brings its own. A screen names what the fields start from,
 * the fields and the write:
 *
 *   <EditorForm at="panel" initialValues={camp} onSave={camp => updateCamp({ camp })} onSaved={close} onCancel={close}>
 *     <LuField name="title" validate={required}>{input => <LuInput {...input} label="LABEL_NAME" />}</LuField>
 *   </EditorForm>
 *
 * Enter sends it, as does its button, once; the first field with an error gets the focus, and a running upload is waited
 * for. What the school refuses stays as it was typed, and with `keptAs` what somebody has left to look at another page.
 * After a save the page stands at its top.
 */
export function EditorForm<Values extends object>({
  initialValues,
  latest,
  onSave,
  refetch,
  onSaved,
  keptAs,
  onCancel,
  children,
  ...area
}: EditorFormProps<Values>) {
  const toTop = use(PageTopContext)
  const session = useFormSession<Values>({
    initialValues,
    latest,
    keptAs,
    onSave,
    refetch,
    async onSaved(values, form) {
      await onSaved?.(values, form)
      toTop?.()
    },
  })

  const { form, submit, isResumed } = session
  function cancel() {
    session.isOver = true
    return onCancel?.()
  }

  return (
    <Form<Values> form={form} onSubmit={submit}>
      {state => (
        <EditorArea {...area} isResumed={isResumed} onSend={form.submit} onCancel={onCancel && cancel}>
          {typeof children === 'function' ? children(state) : children}
        </EditorArea>
      )}
    </Form>
  )
}
