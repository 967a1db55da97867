import { useLocalSearchParams } from 'expo-router'
import x from 'lucide/dist/esm/icons/x.mjs'
import { View } from 'react-native'
import { type LoungeMode, useAssetQuery } from '@/core/api/lounge'
import { written } from '@/core/texts/translate'
import type { ViewerParams } from '@/features/lounge/parts/viewerAddress'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { PageTitle } from '@/shell/router/PageTitle'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { Loader } from '@/ui/basics/Loader'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { OutLink } from '@/ui/basics/OutLink'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  page: { flex: 1, justifyContent: 'center', backgroundColor: theme.color('black') },
  // Black as the page, the link has a ground of its own.
  link: { alignSelf: 'center', padding: theme.space(4), backgroundColor: theme.color('white') },
  bar: { position: 'absolute', top: 0, left: 0, padding: theme.space(4) },
  close: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
}))

/** One picture or film of the lounge, also for those who were sent a link to it. */
export default function ViewAssetScreen() {
  const styles = useStyles()
  const router = useExtendedRouter()
  const { isExternalUser } = useUserAuthority()
  const { assetId, mode, providerId } = useLocalSearchParams<ViewerParams>()
  const read = useAssetQuery({ assetId, mode: mode as LoungeMode, provider_id: providerId })
  const { asset, url } = read.currentData ?? {}
  if (read.isError) return <ErrorPanel retry={read.refetch} />

  const isPicture = asset?.meta_data.mime_type?.startsWith('image/')
  const close = () => (router.canGoBack() ? router.back() : router.replace(isExternalUser ? '/my-lounge' : '/lounge'))
  return (
    <View style={styles.page}>
      <PageTitle>{asset ? written(asset.name) : 'LABEL_LOUNGE'}</PageTitle>
      {!asset && <Loader />}
      {asset && isPicture && <UIImage source={url} alt={asset.name} width="100%" height="100%" />}
      {asset && !isPicture && (
        <UIText align="center" style={styles.link}>
          <OutLink href={url ?? ''}>{asset.name}</OutLink>
        </UIText>
      )}
      <View style={styles.bar}>
        <LuTouchableOpacity aria-label="BTN_CLOSE" onPress={close} style={styles.close}>
          <LuIcon name={x} size={24} color="white" />
        </LuTouchableOpacity>
      </View>
    </View>
  )
}
