/*
 * Draws the folders it is given as tiles in a grid, under a heading with their count. The kind of
 * control is settled once from the user's role, then adjusted for each folder, whose address and
 * actions are worked out in the same pass. A memoized card draws each tile: pressing it follows
 * the address, while its control works through act. The list draws whatever it receives, so
 * filtering by permission has to happen before.
 */
import { memo } from 'react'
import { View } from 'react-native'
import type { LoungeFolder } from '@/core/api/lounge'
import { FolderCategory } from '@/core/enums/lounge'
import { UserRole } from '@/core/enums/users'
import { translate } from '@/core/texts/translate'
import { DigitalUnitUtils } from '@/core/utils/DigitalUnitUtils'
import { useLoungeAddresses } from '@/features/lounge/parts/useLoungeAddresses'
import { FolderSvg } from '@/illustrations/FolderSvg'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { UIText } from '@/ui/basics/UIText'
import { drawsTheSame } from '@/ui/lists/drawsTheSame'
import { themed } from '@/ui/theme/theme'
import { ContentBlock, tileColumns } from './ContentBlock'
import { ItemControl, type ItemControlProps } from './ItemControl'
import type { ItemAction, LoungeItem } from './itemActions'
import { LoungeCard } from './LoungeCard'

/**
 * A press on the drawing, the name or the size has to reach the card beneath, so those parts take
 * no touches. The face and foot use box-none instead of none, because none would also cut off the
 * ItemControl inside them.
 */
const useStyles = themed(theme => ({
  face: { alignItems: 'center', gap: theme.space(2), padding: theme.space(3), pointerEvents: 'box-none' },
  tile: {
    width: 100,
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('primary12'),
  },
  silent: { pointerEvents: 'none' },
  about: { alignSelf: 'stretch', pointerEvents: 'none' },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.space(2),
    minHeight: 28,
    pointerEvents: 'box-none',
  },
}))

type FoldersViewProps = {
  /** Those that the person may see. */
  folders: LoungeFolder[]
  actionsOf: (item: LoungeItem) => ItemAction[]
  act: ItemControlProps['act']
}

export function FoldersView({ folders, actionsOf, act }: FoldersViewProps) {
  const { folderAddress } = useLoungeAddresses()
  const { isInternalUser, userMatchesRole } = useUserAuthority()
  // The parent role is tested first and so wins over isInternalUser. A parent gets sheet, other
  // internal users get menu, and anyone else gets undefined. A parent's sheet is dropped again
  // below for folders of the category DOCUMENTS.
  const control = userMatchesRole(UserRole.PARENT) ? 'sheet' : isInternalUser ? 'menu' : undefined
  return (
    <ContentBlock title={translate('LABEL_FOLDER_COUNT', { count: folders.length })} columns={tileColumns}>
      {folders.map(folder => (
        <FolderCard
          key={folder.ref_id}
          // The search has led here, and ends: in the folder itself it would find nothing.
          href={folderAddress(folder.ref_id, { query: '' })}
          item={folder}
          // Papers are fetched one by one.
          control={control === 'sheet' && folder.category === FolderCategory.DOCUMENTS ? undefined : control}
          actions={actionsOf(folder)}
          act={act}
        />
      ))}
    </ContentBlock>
  )
}

/**
 * The address is split off for the card, so that the remaining props can be spread onto
 * ItemControl as they are.
 */
const FolderCard = memo(function FolderCard({
  href,
  ...control
}: ItemControlProps & { item: LoungeFolder; href: string }) {
  const styles = useStyles()
  // A folder whose size is undefined counts as 0, so humanizeUnit still gets a number.
  const { name, size = 0 } = control.item
  return (
    <LoungeCard name={name} opens={href}>
      <View style={styles.face}>
        <View style={[styles.tile, styles.silent]}>
          <FolderSvg />
        </View>
        <View style={styles.about}>
          <UIText weight="semiBold" align="center" numberOfLines={1}>
            {name}
          </UIText>
        </View>
        <View style={styles.foot}>
          <UIText size={12} color="black60" style={styles.silent}>
            {DigitalUnitUtils.humanizeUnit(size)}
          </UIText>
          <ItemControl {...control} />
        </View>
      </View>
    </LoungeCard>
  )
}, drawsTheSame)
