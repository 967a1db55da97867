import download from 'lucide/dist/esm/icons/download.mjs'
import link from 'lucide/dist/esm/icons/link.mjs'
import { View } from 'react-native'
import { UIText } from '@/ui/basics/UIText'
import { LuActionSheet } from '@/ui/overlays/LuActionSheet'

type LoungeAppActionSheetProps = {
  isOpen: boolean
  hideGetLink: boolean
  onClose: () => void
  onSelectItem: (action: 'getLink' | 'download') => void
}

/** What parents do with the photos of their children. */
export function LoungeAppActionSheet({ isOpen, hideGetLink, onClose, onSelectItem }: LoungeAppActionSheetProps) {
  const select = (action: 'getLink' | 'download') => () => {
    onSelectItem(action)
    onClose()
  }
  return (
    <LuActionSheet isOpen={isOpen} onClose={onClose} hideDragIndicator>
      <LuActionSheet.Content>
        <View style={{ paddingHorizontal: 24, paddingVertical: 12 }}>
          <UIText text="HINT_DOWNLOAD" color="black60" />
        </View>
        {!hideGetLink && (
          <LuActionSheet.Item icon={link} onPress={select('getLink')}>
            LABEL_GET_LINK
          </LuActionSheet.Item>
        )}
        <LuActionSheet.Item icon={download} onPress={select('download')}>
          LABEL_DOWNLOAD
        </LuActionSheet.Item>
      </LuActionSheet.Content>
    </LuActionSheet>
  )
}
