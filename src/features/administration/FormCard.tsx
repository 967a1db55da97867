import { useFocusEffect } from 'expo-router'
import { type ReactNode, useCallback } from 'react'
import { Form, type FormProps, type FormRenderProps, useForm } from 'react-final-form'
import { View } from 'react-native'
import { FormArea } from '@/ui/FormArea'
import { type ColorToken, themed } from '@/ui/theme'
import { UIText } from '@/ui/UIText'

const useStyles = themed(theme => ({
  card: {
    gap: theme.space(4),
    padding: theme.space(4),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
    ...theme.shadow(1),
  },
}))

type FormCardProps<Values> = Pick<FormProps<Values>, 'initialValues' | 'onSubmit'> & {
  title: string
  titleColor?: ColorToken
  hint: string
  children: (state: FormRenderProps<Values>) => ReactNode
}

/** A short form for something secret, under what it does. */
export function FormCard<Values extends object>({ title, titleColor, hint, children, ...form }: FormCardProps<Values>) {
  const styles = useStyles()
  return (
    <View style={styles.card}>
      <View style={{ gap: 4 }}>
        <UIText heading={2} size={16} weight="bold" color={titleColor}>
          {title}
        </UIText>
        <UIText color="black60">{hint}</UIText>
      </View>
      <Form<Values> {...form}>
        {state => (
          <FormArea onSubmit={state.form.submit}>
            <View style={{ gap: 12 }}>{children(state)}</View>
            <EmptyWhenLeft />
          </FormArea>
        )}
      </Form>
    </View>
  )
}

/** A page that was left lives on behind the others; what was typed there must not. */
function EmptyWhenLeft() {
  const form = useForm()
  useFocusEffect(useCallback(() => () => form.restart(), [form]))
  return null
}
