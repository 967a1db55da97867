import check from 'lucide/dist/esm/icons/check.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import { use, useState } from 'react'
import { View } from 'react-native'
import { useCreateHealthCategoriesMutation } from '@/core/api/children'
import { VisitorTokens } from '@/core/services/visitorTokens'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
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
  const [name, setName] = useState('')
  const [create] = useCreateHealthCategoriesMutation()
  const askForToken = use(VisitorTokens)
  const [isSaving, setSaving] = useState(false)

  async function save() {
    if (!name || isSaving) return
    setSaving(true)
    const recaptcha_token = await askForToken?.()
    if (askForToken && !recaptcha_token) showResultToast('error', 'ERROR_SERVER')
    else {
      const { error } = await create({ body: { name, type: 'health_concern', recaptcha_token } })
      if (!error) return onClose()
    }
    setSaving(false)
  }

  return (
    <View style={styles.card}>
      <UIText text="LABEL_CREATE_CATEGORY" weight="semiBold" />
      <View style={styles.row}>
        <View style={{ flexGrow: 1, flexBasis: 160 }}>
          <LuInput
            label="Category name"
            testID="createCategoryInput"
            value={name}
            onChange={setName}
            handleSubmit={save}
            autofocus
          />
        </View>
        <View style={styles.actions}>
          <LuButton
            size="sm"
            variant="ghost"
            colorScheme="error"
            LeftIconName={x}
            onPress={onClose}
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
            isLoading={isSaving}
            onPress={save}
            style={styles.action}
          >
            LABEL_SAVE
          </LuButton>
        </View>
      </View>
    </View>
  )
}
