import { useFocusEffect } from 'expo-router'
import { type ComponentProps, useCallback } from 'react'
import { useForm } from 'react-final-form'
import { EditorForm } from '@/ui/forms/EditorForm'
import { EditorPanel } from '@/ui/forms/EditorPanel'

type FormCardProps<Values extends object> = Omit<ComponentProps<typeof EditorPanel>, 'children'> &
  Omit<ComponentProps<typeof EditorForm<Values>>, 'children'> &
  Pick<ComponentProps<typeof EditorPanel>, 'children'>

/** A short form for something secret, under what it does. */
export const FormCard = <Values extends object>({
  title,
  titleColor,
  hint,
  children,
  ...form
}: FormCardProps<Values>) => (
  <EditorPanel title={title} titleColor={titleColor} hint={hint}>
    <EditorForm<Values> {...form}>
      {children}
      <EmptyWhenLeft />
    </EditorForm>
  </EditorPanel>
)

/** A page that was left lives on behind the others; what was typed there must not. */
function EmptyWhenLeft() {
  const form = useForm()
  useFocusEffect(useCallback(() => () => form.restart(), [form]))
  return null
}
