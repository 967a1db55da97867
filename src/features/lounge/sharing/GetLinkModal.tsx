import clipboard from 'lucide/dist/esm/icons/clipboard.mjs'
import clipboardCheck from 'lucide/dist/esm/icons/clipboard-check.mjs'
import { View } from 'react-native'
import { useAssetQuery } from '@/core/api/lounge'
import { useSiteUrl } from '@/core/api/tenant'
import { translate } from '@/core/texts/translate'
import type { DialogProps } from '@/shell/frame/modalStack'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { Loader } from '@/ui/basics/Loader'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { RetryButton } from '@/ui/basics/RetryButton'
import { UIText } from '@/ui/basics/UIText'
import { useCopy } from '@/ui/menus/useCopy'
import { LuDialog } from '@/ui/overlays/LuDialog'
import { themed } from '@/ui/theme/theme'
import { assetLink, folderLink, isViewable } from './shareLink'

/** The link by which others see a file or folder. */
export default function GetLinkModal({ modal }: DialogProps<'LoungeGetLinkModal'>) {
  const siteUrl = useSiteUrl()
  const senderId = useUserAuthority().currentUser?._id ?? ''
  const asset = modal.getParam('asset')
  const folder = modal.getParam('folder')
  const isPaper = asset !== undefined && !isViewable(asset)
  const paperRead = useAssetQuery(
    { assetId: asset?.ref_id ?? '', mode: 'shares', provider_id: senderId },
    { skip: !isPaper || !senderId },
  )
  const close = () => modal.closeModal()

  const link = folder
    ? folderLink(siteUrl, folder, senderId, modal.getParam('rootFolderId'))
    : isPaper
      ? paperRead.currentData?.url
      : assetLink(siteUrl, asset!, senderId)
  return (
    <LuDialog headingText="Copy URL" primaryBtnText="BTN_DONE" onPressPrimary={close} onPressCloseIcon={close} fixWidth>
      <View style={{ gap: 16 }}>
        <UIText>{`${translate('HINT_GET_FILE_LINK')} "${(asset ?? folder!).name}"`}</UIText>
        {isPaper && !paperRead.currentData ? (
          paperRead.isError ? (
            <RetryButton onPress={paperRead.refetch} />
          ) : (
            <Loader />
          )
        ) : (
          <LinkToCopy link={link} />
        )}
        <UIText
          text={
            folder
              ? 'All families and staff can open it with this link, once they have signed in.'
              : 'Whoever has this link can open it, with an account or without.'
          }
          color="black60"
        />
      </View>
    </LuDialog>
  )
}

const useStyles = themed(theme => ({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(3),
    paddingLeft: theme.space(4),
    borderWidth: 1,
    borderRadius: theme.radius.sm,
    borderColor: theme.color('black12'),
  },
  link: { flex: 1 },
  badge: { padding: theme.space(3), backgroundColor: theme.color('primary.700') },
  copied: { backgroundColor: theme.color('success.700') },
}))

function LinkToCopy({ link = '' }: { link?: string }) {
  const styles = useStyles()
  const { isCopied, copy } = useCopy(link)
  return (
    <LuTouchableOpacity
      aria-label={link && `${translate('LABEL_COPY')} ${link}`}
      disabled={!link}
      onPress={copy}
      style={styles.box}
    >
      <UIText numberOfLines={1} style={styles.link}>
        {link || 'Link Not Found'}
      </UIText>
      {!!link && (
        <View style={[styles.badge, isCopied && styles.copied]}>
          <LuIcon name={isCopied ? clipboardCheck : clipboard} size={20} color="white" />
        </View>
      )}
    </LuTouchableOpacity>
  )
}
