import check from 'lucide/dist/esm/icons/check.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import { useState } from 'react'
import { View } from 'react-native'
import { useCreateHealthCategoriesMutation } from '@/core/api/children'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { LuInput } from '@/ui/fields/LuInput'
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
  const [create, { isLoading }] = useCreateHealthCategoriesMutation()

  async function save() {
    if (!name || isLoading) return
    const { error } = await create({ body: { name, type: 'health_concern' } })
    if (!error) onClose()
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
            isLoading={isLoading}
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
