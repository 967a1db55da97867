import check from 'lucide/dist/esm/icons/check.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import { use } from 'react'
import { Form } from 'react-final-form'
import { View } from 'react-native'
import { useCreateHealthCategoriesMutation } from '@/core/api/children'
import { VisitorTokens } from '@/core/services/visitorTokens'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { useFormOnOverlay } from '@/ui/entries/entries'
import { useFormSession } from '@/ui/entries/useFormSession'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { showResultToast } from '@/ui/overlays/toasts'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  card: {
    gap: theme.space(4),
    padding: theme.space(4),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
    ...theme.shadow(2),
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.space(3) },
  actions: { flexDirection: 'row', gap: theme.space(1), marginLeft: 'auto' },
  action: { paddingHorizontal: theme.space(2) },
}))

/** Names a new health category. It stays open, with the name, when the school refuses it. */
export function CreateHealthCategory({ onClose }: { onClose: () => void }) {
  const styles = useStyles()
  const [create] = useCreateHealthCategoriesMutation()
  const askForToken = use(VisitorTokens)
  const { form, submit } = useFormSession<{ name: string }>({
    keptAs: 'health category',
    async onSave({ name }) {
      if (!name) return undefined
      const recaptcha_token = await askForToken?.()
      if (!askForToken || recaptcha_token) return create({ body: { name, type: 'health_concern', recaptcha_token } })
      showResultToast('error', 'ERROR_SERVER')
      return undefined
    },
    onSaved: onClose,
  })
  useFormOnOverlay(form)

  function discard() {
    form.restart()
    onClose()
  }

  return (
    <Form<{ name: string }> form={form} onSubmit={submit}>
      {({ submitting, values: { name } }) => (
        <View style={styles.card}>
          <UIText text="LABEL_CREATE_CATEGORY" weight="semiBold" />
          <View style={styles.row}>
            <LuField name="name" style={{ flexGrow: 1, flexBasis: 160 }}>
              {input => (
                <LuInput
                  {...input}
                  label="Category name"
                  testID="createCategoryInput"
                  handleSubmit={form.submit}
                  autofocus
                />
              )}
            </LuField>
            <View style={styles.actions}>
              <LuButton
                size="sm"
                variant="ghost"
                colorScheme="error"
                LeftIconName={x}
                onPress={discard}
                style={styles.action}
              >
                LABEL_DISCARD
              </LuButton>
              <LuButton
                size="sm"
                variant="ghost"
                colorScheme={name ? 'primary' : 'disabled'}
                LeftIconName={check}
                isDisabled={!name}
                isLoading={submitting}
                onPress={form.submit}
                style={styles.action}
              >
                LABEL_SAVE
              </LuButton>
            </View>
          </View>
        </View>
      )}
    </Form>
  )
}
