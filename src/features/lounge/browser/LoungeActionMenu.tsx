import download from 'lucide/dist/esm/icons/download.mjs'
import ellipsis from 'lucide/dist/esm/icons/ellipsis.mjs'
import info from 'lucide/dist/esm/icons/info.mjs'
import link from 'lucide/dist/esm/icons/link.mjs'
import pencil from 'lucide/dist/esm/icons/pencil.mjs'
import share from 'lucide/dist/esm/icons/share-2.mjs'
import trash from 'lucide/dist/esm/icons/trash.mjs'
import upload from 'lucide/dist/esm/icons/upload.mjs'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { ActionMenu } from '@/ui/menus/ActionMenu'
import type { MenuAction } from '@/ui/menus/LuMenu'
import type { ItemAction } from './itemActions'

const entries: Record<ItemAction, MenuAction> = {
  rename: { name: 'LABEL_RENAME', icon: pencil, testID: 'renameItem' },
  addAsset: { name: 'LABEL_ADD_ITEM', icon: upload, testID: 'addItem' },
  share: { name: 'LABEL_SHARE', icon: share, testID: 'shareItem' },
  getLink: { name: 'LABEL_GET_LINK', icon: link, testID: 'getLink' },
  details: { name: 'LABEL_DETAILS', icon: info, testID: 'details' },
  download: { name: 'LABEL_DOWNLOAD', icon: download, testID: 'downloadItem' },
  delete: { name: 'LABEL_DELETE', icon: trash, testID: 'deleteItem' },
}

type LoungeActionMenuProps = {
  /** That of the folder or file. */
  name: string
  actions: ItemAction[]
  onSelectItem: (action: ItemAction) => void
  onOpen?: () => void
  onClose?: () => void
  iconName?: IconShape
}

/** All that can be done with a folder or file. */
export const LoungeActionMenu = ({
  name,
  actions,
  onSelectItem,
  iconName = ellipsis,
  ...menu
}: LoungeActionMenuProps) => (
  <ActionMenu
    {...menu}
    aria-label={`Actions for ${name}`}
    iconName={iconName}
    iconSize={24}
    actions={actions.map(action => ({ ...entries[action], onPress: () => onSelectItem(action) }))}
  />
)
