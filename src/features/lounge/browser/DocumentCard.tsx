/*
 * Lists the assets it is given as cards in a grid, under a heading with their count. For each
 * asset the list asks actionsOf what can be done and hands the result to a memoized card. Pressing
 * the card downloads the asset through act, and the control at its end receives the same act along
 * with the actions.
 */
import ellipsisVertical from 'lucide/dist/esm/icons/ellipsis-vertical.mjs'
import { memo } from 'react'
import { View } from 'react-native'
import type { LoungeAsset } from '@/core/api/lounge'
import { translate } from '@/core/texts/translate'
import { PaperSvg } from '@/illustrations/PaperSvg'
import { UIText } from '@/ui/basics/UIText'
import { drawsTheSame } from '@/ui/lists/drawsTheSame'
import { themed } from '@/ui/theme/theme'
import { assetSize } from './assetSize'
import { ContentBlock } from './ContentBlock'
import { ItemControl, type ItemControlProps } from './ItemControl'
import type { ItemAction, LoungeItem } from './itemActions'
import { LoungeCard } from './LoungeCard'

/**
 * The card around the line takes the press. With box-none the line lets touches through yet leaves
 * its children reachable, and none takes the drawing and the texts out, so that only the
 * ItemControl catches touches for itself.
 */
const useStyles = themed(theme => ({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(3),
    padding: theme.space(3),
    pointerEvents: 'box-none',
  },
  silent: { pointerEvents: 'none' },
  about: { flex: 1, pointerEvents: 'none' },
}))

type DocumentCardProps = {
  docs: LoungeAsset[]
  actionsOf: (item: LoungeItem) => ItemAction[]
  act: ItemControlProps['act']
}

/** The papers of a folder, and whatever else is neither picture nor film. A press saves them. */
export const DocumentCard = ({ docs, actionsOf, act }: DocumentCardProps) => (
  <ContentBlock title={translate('LABEL_FILES_COUNT', { count: docs.length })} columns={{ base: 1, md: 2, lg: 4 }}>
    {docs.map(doc => (
      <DocumentItem key={doc.ref_id} item={doc} control="menu" actions={actionsOf(doc)} act={act} />
    ))}
  </ContentBlock>
)

/**
 * The comparison drawsTheSame replaces React's shallow one in deciding whether a card can skip a
 * render.
 */
const DocumentItem = memo(function DocumentItem(control: ItemControlProps & { item: LoungeAsset }) {
  const styles = useStyles()
  const { item, act } = control
  return (
    <LoungeCard name={item.name} opens={() => act('download', item)}>
      <View style={styles.line}>
        <View style={styles.silent}>
          <PaperSvg />
        </View>
        <View style={styles.about}>
          <UIText weight="semiBold" numberOfLines={1}>
            {item.name}
          </UIText>
          <UIText size={12} color="black60">
            {assetSize(item)}
          </UIText>
        </View>
        <ItemControl {...control} iconName={ellipsisVertical} />
      </View>
    </LoungeCard>
  )
}, drawsTheSame)
