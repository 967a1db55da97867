import type { FormApi } from 'final-form'
import { type ReactNode, useEffect, useRef } from 'react'
import { Form, type FormProps, type FormRenderProps, useFormState } from 'react-final-form'
import { View } from 'react-native'
import { isDone, type WriteOutcome } from '@/core/api/isRefused'
import { LuButton, type LuButtonProps } from '@/ui/basics/LuButton'
import { FormArea } from '@/ui/overlays/FormArea'
import { OverlayBody } from '@/ui/overlays/OverlayBody'
import { OverlayFooter } from '@/ui/overlays/OverlayFooter'
import { SendButton } from '@/ui/overlays/SendButton'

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
  colorScheme,
  testID = 'saveBtn',
  onSend,
  children,
}: EditorAreaProps & { onSend: () => unknown }) {
  const { submitting, valid } = useFormState({ subscription: { submitting: true, valid: true } })
  const style = { card: equal, page: undefined, panel: { flex: 1 } }[at]
  const buttons = (
    <>
      {onCancel && (
        <LuButton variant="outline" testID="cancelBtn" onPress={onCancel} style={style}>
          BTN_CANCEL
        </LuButton>
      )}
      <SendButton
        colorScheme={colorScheme}
        testID={testID}
        isDisabled={waitsForValid && !valid}
        isLoading={submitting}
        style={style}
      >
        {submitText}
      </SendButton>
    </>
  )
  return (
    <FormArea label={label} onSubmit={onSend} returnSends={at === 'page'}>
      {at === 'panel' ? (
        <>
          <OverlayBody contentContainerStyle={{ gap: 12, padding: 24 }}>{children}</OverlayBody>
          <OverlayFooter>{buttons}</OverlayFooter>
        </>
      ) : (
        <View style={{ gap: at === 'page' ? 8 : 16 }}>
          {children}
          {at === 'page' ? (
            buttons
          ) : (
            <View style={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 16 }}>
              {buttons}
            </View>
          )}
        </View>
      )}
    </FormArea>
  )
}

type EditorFormProps<Values extends object> = Omit<EditorAreaProps, 'children'> &
  Pick<FormProps<Values>, 'mutators'> & {
    initialValues?: Partial<Values>
    /** The write, with what it hands out. One that sends nothing, for want of something else, hands out nothing. */
    onSave: (values: Values, form: FormApi<Values>) => PromiseLike<WriteOutcome | undefined>
    /** Reads anew what the write has changed, so that what stands here next shows it at once. */
    refetch?: () => PromiseLike<unknown>
    /** What happens once the school has it, such as closing the form. Not told when somebody has left it meanwhile. */
    onSaved?: (values: Values, form: FormApi<Values>) => unknown
    children: ReactNode | ((state: FormRenderProps<Values>) => ReactNode)
  }

/**
 * A form and its one write. Enter sends it, as does its button, once; the first field with an error gets the focus, and a
 * running upload is waited for. What the school refuses stays as it was typed, and so does what was typed when the
 * record is read anew.
 */
export function EditorForm<Values extends object>({
  initialValues,
  onSave,
  refetch,
  onSaved,
  mutators,
  children,
  ...area
}: EditorFormProps<Values>) {
  const isOpen = useRef(false)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
    }
  }, [])

  // What it hands out is no list of errors: a refused write leaves the form valid, for another try.
  async function submit(values: Values, form: FormApi<Values>) {
    const outcome = await onSave(values, form)
    if (!outcome || !isDone(outcome) || !isOpen.current) return
    await refetch?.()
    if (isOpen.current) await onSaved?.(values, form)
  }

  return (
    <Form<Values>
      initialValues={initialValues}
      // By content: callers may write the values anew at every drawing.
      initialValuesEqual={(before, now) => JSON.stringify(before) === JSON.stringify(now)}
      // A record that is read anew, with a new photo for instance, must not undo what was typed.
      keepDirtyOnReinitialize={refetch !== undefined}
      mutators={mutators}
      onSubmit={submit}
    >
      {state => (
        <EditorArea {...area} onSend={state.form.submit}>
          {typeof children === 'function' ? children(state) : children}
        </EditorArea>
      )}
    </Form>
  )
}
