import users from 'lucide/dist/esm/icons/users.mjs'
import { View } from 'react-native'
import type { DialogProps } from '@/shell/frame/modalStack'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { LuDialog } from '@/ui/overlays/LuDialog'
import { themed } from '@/ui/theme/theme'
import { useFreshItem, viewersOf } from './useFreshItem'
import { VisibleTo } from './VisibleTo'

const useStyles = themed(theme => ({
  body: { gap: theme.space(4) },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(3),
    padding: theme.space(3),
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('primary.50'),
  },
}))

/** Who sees a file or folder. */
export default function FileDetailsModal({ modal }: DialogProps<'LoungeDetailsModal'>) {
  const styles = useStyles()
  const { item, read } = useFreshItem({ asset: modal.getParam('asset'), folder: modal.getParam('folder') })
  const close = () => modal.closeModal()
  return (
    <LuDialog
      headingText="LABEL_DETAILS"
      primaryBtnText="BTN_DONE"
      onPressPrimary={close}
      onPressCloseIcon={close}
      fixWidth
    >
      <View style={styles.body}>
        <View style={styles.bar}>
          <LuIcon name={users} size={20} color="primary.500" />
          <UIText text="LABEL_VISIBLE_TO" weight="semiBold" />
        </View>
        {item ? <VisibleTo itemId={item.ref_id} viewerIds={viewersOf(item)} /> : <MissingAnswers reads={[read]} />}
      </View>
    </LuDialog>
  )
}
