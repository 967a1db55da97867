import { useFocusEffect } from 'expo-router'
import { type ComponentProps, type ReactNode, useCallback } from 'react'
import { Form, type FormProps, type FormRenderProps, useForm } from 'react-final-form'
import { View } from 'react-native'
import { EditorPanel } from '@/ui/forms/EditorPanel'
import { FormArea } from '@/ui/overlays/FormArea'

type FormCardProps<Values> = Pick<FormProps<Values>, 'initialValues' | 'onSubmit'> &
  Omit<ComponentProps<typeof EditorPanel>, 'children'> & { children: (state: FormRenderProps<Values>) => ReactNode }

/** A short form for something secret, under what it does. */
export const FormCard = <Values extends object>({
  initialValues,
  onSubmit,
  children,
  ...panel
}: FormCardProps<Values>) => (
  <EditorPanel {...panel}>
    <Form<Values> initialValues={initialValues} onSubmit={onSubmit}>
      {state => (
        <FormArea onSubmit={state.form.submit}>
          <View style={{ gap: 12 }}>{children(state)}</View>
          <EmptyWhenLeft />
        </FormArea>
      )}
    </Form>
  </EditorPanel>
)

/** A page that was left lives on behind the others; what was typed there must not. */
function EmptyWhenLeft() {
  const form = useForm()
  useFocusEffect(useCallback(() => () => form.restart(), [form]))
  return null
}
