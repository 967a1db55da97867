import { useIsFocused, useLocalSearchParams } from 'expo-router'
import download from 'lucide/dist/esm/icons/arrow-down-to-line.mjs'
import chevronLeft from 'lucide/dist/esm/icons/chevron-left.mjs'
import chevronRight from 'lucide/dist/esm/icons/chevron-right.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import { type ReactNode, useEffect, useState } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import {
  type LoungeAsset,
  type LoungeListQuery,
  type LoungeMode,
  useAssetQuery,
  useAssetsQuery,
  useLoungeDownloadQuery,
} from '@/core/api/lounge'
import { written } from '@/core/texts/translate'
import { useLoungeAddresses } from '@/features/lounge/parts/useLoungeAddresses'
import { readAssetsQuery, type ViewerParams } from '@/features/lounge/parts/viewerAddress'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { PageTitle } from '@/shell/router/PageTitle'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { Loader } from '@/ui/basics/Loader'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { lazyPart } from '@/ui/basics/lazyPart'
import { takeFocus } from '@/ui/basics/takeFocus'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { readAddress } from '@/ui/files/readAddress'
import { SaveLink } from '@/ui/files/SaveLink'
import { LuContainer } from '@/ui/layout/LuContainer'
import { LuSwipeable } from '@/ui/layout/LuSwipeable'
import { useSmMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { veils } from '@/ui/theme/veils'
import { useViewerKeys } from './useViewerKeys'
import { wayBack } from './wayBack'

const FilmPlayer = lazyPart(() => import('./FilmPlayer').then(module => module.FilmPlayer))

const discWidth = 44

const useStyles = themed(theme => ({
  page: { flex: 1, backgroundColor: theme.color('black'), outlineWidth: 0 },
  content: { flex: 1, justifyContent: 'center' },
  bar: {
    position: 'absolute',
    zIndex: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: theme.space(4),
  },
  // The buttons of a film are at its edges, too.
  film: { paddingTop: discWidth + theme.space(8) },
  group: { flexDirection: 'row', gap: theme.space(4) },
  side: { position: 'absolute', zIndex: 1, top: '50%', marginTop: -discWidth / 2 },
  disc: {
    alignItems: 'center',
    width: discWidth,
    height: discWidth,
    borderRadius: theme.radius.full,
    backgroundColor: veils.dim,
    outlineColor: theme.color('white'),
  },
}))

/** A picture or film of the lounge, and from there the others of its list; also for those who were sent a link to it. */
export default function ViewAssetScreen() {
  const styles = useStyles()
  const insets = useSafeAreaInsets()
  const router = useExtendedRouter()
  const isSmall = useSmMediaQuery()
  const isFocused = useIsFocused()
  const { home } = useLoungeAddresses()
  const { assetId, mode, providerId, rootFid, assetsQueryPayload } = useLocalSearchParams<ViewerParams>()
  const list = readAssetsQuery(assetsQueryPayload)
  const { neighbours, listed } = useNeighbours(list, assetId)

  const read = useAssetQuery({ assetId, mode: mode as LoungeMode, provider_id: providerId })
  const downloadRead = useLoungeDownloadQuery({ id: assetId, provider_id: providerId })
  const isMissing = read.isError && !read.currentData
  // The list knows its name, and how it looks in small.
  const asset = read.currentData?.asset ?? listed
  const isFilm = isOfKind(asset, 'video')

  function step(by: 1 | -1) {
    if (neighbours) router.setParams({ assetId: neighbours[by] })
  }
  function close() {
    if (router.canGoBack()) router.back()
    else router.replace(wayBack(home, { mode, rootFid, list, folderId: asset?.folder_id }))
  }
  useViewerKeys({ isActive: isFocused, step, close })

  const previous = <Disc icon={chevronLeft} aria-label="BTN_PREVIOUS" onPress={() => step(-1)} />
  const next = <Disc icon={chevronRight} aria-label="BTN_NEXT" onPress={() => step(1)} />
  return (
    // What was pressed lies on the page before, and here is no heading.
    <View
      ref={takeFocus}
      tabIndex={-1}
      // It fills the screen, and its buttons keep clear of the edges by themselves.
      style={[styles.page, { marginLeft: -insets.left, marginRight: -insets.right, marginBottom: -insets.bottom }]}
    >
      <PageTitle>{asset ? written(asset.name) : 'LABEL_LOUNGE'}</PageTitle>
      <View style={[styles.bar, { left: insets.left, right: insets.right }]}>
        <Disc icon={x} aria-label="BTN_CLOSE" onPress={close} />
        <View style={styles.group}>
          {isSmall && neighbours && previous}
          {isSmall && neighbours && next}
          {!isMissing && (
            <SaveLink aria-label="BTN_DOWNLOAD" {...readAddress(downloadRead)} style={styles.disc}>
              <LuIcon name={download} size={24} color="white" />
            </SaveLink>
          )}
        </View>
      </View>
      {!isSmall && neighbours && <View style={[styles.side, { left: insets.left + 16 }]}>{previous}</View>}
      {!isSmall && neighbours && <View style={[styles.side, { right: insets.right + 16 }]}>{next}</View>}
      <LuSwipeable
        onSwipeLeft={() => step(1)}
        onSwipeRight={() => step(-1)}
        // There lie the controls of a film, which are dragged, too.
        foot={isFilm ? 120 : 0}
      >
        <View style={[styles.content, isFilm && styles.film]}>
          {isMissing ? (
            <LuContainer>
              <MissingAnswers reads={[read]} />
            </LuContainer>
          ) : asset ? (
            <Content
              key={assetId}
              asset={asset}
              url={read.currentData?.url}
              isPlaying={isFocused}
              retry={read.refetch}
            />
          ) : (
            <Loader />
          )}
        </View>
      </LuSwipeable>
    </View>
  )
}

const isOfKind = (asset: LoungeAsset | undefined, kind: 'image' | 'video') =>
  asset?.meta_data.mime_type?.startsWith(`${kind}/`) ?? false

/** The files before and after one in its list, which begins anew at its end; none if it is alone there. */
function useNeighbours(list: LoungeListQuery | undefined, assetId: string) {
  const read = useAssetsQuery(list ?? { mode: 'private', folder_id: '' }, { skip: !list })
  const { currentData, hasNextPage, isFetching, isError, fetchNextPage } = read
  const assets = currentData?.assets ?? []
  const position = assets.findIndex(({ ref_id }) => ref_id === assetId)

  // Nobody should take the end of what the lounge has loaded for the end of the album.
  const isLast = position >= 0 && position === assets.length - 1
  useEffect(() => {
    if (isLast && hasNextPage && !isFetching && !isError) void fetchNextPage()
  }, [isLast, hasNextPage, isFetching, isError, fetchNextPage])

  const at = (by: 1 | -1) => assets.at((position + by) % assets.length)!.ref_id
  return { listed: assets[position], neighbours: assets.length > 1 ? { [-1]: at(-1), 1: at(1) } : undefined }
}

type ContentProps = {
  asset: LoungeAsset
  /** Where the file lies, as soon as that is known. */
  url?: string
  isPlaying: boolean
  /** Asks the school anew where it lies. */
  retry: () => unknown
}

function Content({ asset, url, isPlaying, retry }: ContentProps): ReactNode {
  const [failed, setFailed] = useState<string>()
  const { name, thumbnail } = asset
  const source = isOfKind(asset, 'image') ? (url ?? thumbnail?.url) : url
  if (failed && failed === source) {
    return (
      <ErrorPanel
        retry={() => {
          setFailed(undefined)
          retry()
        }}
      />
    )
  }
  if (!source) return <Loader />
  const fail = () => setFailed(source)
  if (isOfKind(asset, 'image')) return <UIImage source={source} alt={name} width="100%" height="100%" onError={fail} />
  if (isOfKind(asset, 'video'))
    return isPlaying && <FilmPlayer source={source} name={name} poster={thumbnail?.url} onError={fail} />
  return <UIText text="This file can only be downloaded." color="white" align="center" />
}

function Disc({ icon, ...button }: { icon: IconShape; 'aria-label': string; onPress: () => void }) {
  const styles = useStyles()
  return (
    <LuTouchableOpacity {...button} style={styles.disc}>
      <LuIcon name={icon} size={24} color="white" />
    </LuTouchableOpacity>
  )
}
