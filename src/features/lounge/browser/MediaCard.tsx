import play from 'lucide/dist/esm/icons/play.mjs'
import { memo, useState } from 'react'
import { View } from 'react-native'
import type { LoungeAsset } from '@/core/api/lounge'
import { UserRole } from '@/core/enums/users'
import { translate } from '@/core/texts/translate'
import { LandscapeSvg } from '@/illustrations/LandscapeSvg'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIBlurView } from '@/ui/basics/UIBlurView'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { drawsTheSame } from '@/ui/lists/drawsTheSame'
import { useSmMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { useReducedMotion } from '@/ui/theme/useReducedMotion'
import { veils } from '@/ui/theme/veils'
import { assetSize } from './assetSize'
import { ContentBlock, tileColumns } from './ContentBlock'
import { ItemControl, type ItemControlProps } from './ItemControl'
import type { ItemAction, LoungeItem } from './itemActions'
import { LoungeCard } from './LoungeCard'

const useStyles = themed(theme => ({
  picture: {
    overflow: 'hidden',
    borderRadius: theme.radius.md - 1,
    backgroundColor: theme.color('primary12'),
    pointerEvents: 'none',
  },
  middle: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  aboveStrip: { bottom: 60 },
  play: {
    position: 'absolute',
    width: 42,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.full,
    backgroundColor: veils.dim,
  },
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    overflow: 'hidden',
    borderBottomLeftRadius: theme.radius.md - 1,
    borderBottomRightRadius: theme.radius.md - 1,
  },
  // Over the frosted picture, which may be dark.
  overPicture: { backgroundColor: theme.color('white64') },
  about: { paddingHorizontal: theme.space(3), paddingVertical: theme.space(2), pointerEvents: 'box-none' },
  silent: { pointerEvents: 'none' },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 28,
    pointerEvents: 'box-none',
  },
}))

type MediaCardProps = {
  assets: LoungeAsset[]
  type: 'images' | 'videos'
  /** Where a picture or film is looked at. */
  addressOf: (assetId: string) => string
  actionsOf: (item: LoungeItem) => ItemAction[]
  act: ItemControlProps['act']
}

const titles = { images: 'LABEL_PHOTOS_COUNT', videos: 'LABEL_VIDEOS_COUNT' }

/** The pictures or the films of a folder. */
export function MediaCard({ assets, type, addressOf, actionsOf, act }: MediaCardProps) {
  const isSmall = useSmMediaQuery()
  const isParent = useUserAuthority().userMatchesRole(UserRole.PARENT)
  return (
    <ContentBlock title={translate(titles[type], { count: assets.length })} columns={tileColumns}>
      {assets.map(asset => (
        <MediaItem
          key={asset.ref_id}
          href={addressOf(asset.ref_id)}
          isVideo={type === 'videos'}
          isSmall={isSmall}
          item={asset}
          control={!isSmall ? 'menu' : isParent ? 'sheet' : undefined}
          actions={actionsOf(asset)}
          act={act}
        />
      ))}
    </ContentBlock>
  )
}

type MediaItemProps = ItemControlProps & { item: LoungeAsset; href: string; isVideo: boolean; isSmall: boolean }

const MediaItem = memo(function MediaItem({ href, isVideo, isSmall, ...control }: MediaItemProps) {
  const styles = useStyles()
  const { item } = control
  const isReduced = useReducedMotion()
  const [isBroken, setBroken] = useState(false)
  const url = isBroken ? undefined : item.thumbnail?.url
  const about = (
    <View style={[styles.about, !isSmall && styles.overPicture]}>
      <UIText weight="semiBold" numberOfLines={1} style={styles.silent}>
        {item.name}
      </UIText>
      <View style={styles.foot}>
        <UIText size={12} color={isSmall ? 'black60' : 'black87'} style={styles.silent}>
          {assetSize(item)}
        </UIText>
        <ItemControl {...control} />
      </View>
    </View>
  )
  return (
    <LoungeCard name={item.name} opens={href}>
      <View style={[styles.picture, { height: isSmall ? 142 : 206 }]}>
        {/* Shown as a whole, as far as there is room above the strip: people look for their child. */}
        {url && (
          <UIImage
            source={url}
            position={isSmall ? 'center' : 'top'}
            width="100%"
            height="100%"
            isStill={isReduced && item.meta_data.mime_type === 'image/gif'}
            onError={() => setBroken(true)}
          />
        )}
        <View style={[styles.middle, !isSmall && styles.aboveStrip]}>
          {!url && <LandscapeSvg />}
          {isVideo && (
            <View style={styles.play}>
              <LuIcon name={play} size={20} color="white" />
            </View>
          )}
        </View>
      </View>
      {isSmall ? (
        about
      ) : (
        <UIBlurView tint="light" intensity={60} style={styles.strip}>
          {about}
        </UIBlurView>
      )}
    </LoungeCard>
  )
}, drawsTheSame)
