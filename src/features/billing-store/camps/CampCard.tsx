/*
 * Draws a camp as a card, once for families and once for the office, around a shared
 * `CampSummary`. The family card also reads how the child stands in the camp and turns this into
 * the text and colour of its link. The staff card reads nothing itself: it hands its camp to the
 * callbacks of the list and shows the menu entries that the user's permissions allow. Both work
 * out whether the camp is full before they pass it on, as the rule differs between parents and
 * staff.
 */
import armchair from 'lucide/dist/esm/icons/armchair.mjs'
import banknote from 'lucide/dist/esm/icons/banknote.mjs'
import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import pen from 'lucide/dist/esm/icons/square-pen.mjs'
import tent from 'lucide/dist/esm/icons/tent.mjs'
import trash from 'lucide/dist/esm/icons/trash.mjs'
import { memo, type ReactNode } from 'react'
import { Pressable, View } from 'react-native'
import { type Camp, useCampParticipationDetailsQuery } from '@/core/api/camps'
import { readOnReturn } from '@/core/api/lists'
import { translate } from '@/core/texts/translate'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { CampUtils } from '@/core/utils/CampUtils'
import { money } from '@/core/utils/money'
import { AppLink } from '@/shell/router/AppLink'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { isLit } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { FileDownload } from '@/ui/files/FileDownload'
import { IconDisc } from '@/ui/layout/IconFact'
import { ActionMenu } from '@/ui/menus/ActionMenu'
import { themed } from '@/ui/theme/theme'
import { isFull, participationLook } from './campRules'

/**
 * `state` makes the link at least 44 high for the finger, but its margins take back 12 above and
 * 12 below, so it adds 20 to the card. `marginTop: 'auto'` in `foot` pushes the link to the bottom
 * when a card is stretched to the height of its neighbours.
 */
const useStyles = themed(theme => ({
  card: {
    flexGrow: 1,
    gap: theme.space(3),
    padding: theme.space(4),
    borderWidth: 1,
    borderRadius: theme.radius.md,
    borderColor: theme.color('black12'),
    backgroundColor: theme.color('white'),
  },
  lit: { borderColor: theme.color('primary.500') },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: theme.space(3) },
  words: { flex: 1, gap: 2 },
  name: { alignSelf: 'flex-start', maxWidth: '100%' },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: theme.space(6), rowGap: theme.space(2) },
  fact: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2) },
  foot: { flexDirection: 'row', justifyContent: 'flex-end', marginTop: 'auto' },
  state: { justifyContent: 'center', minHeight: 44, marginVertical: -12 },
}))

/** A camp in the list of a family, with the way to register a child, and how that stands. */
export const FamilyCampCard = memo(function FamilyCampCard({
  camp,
  childId,
  href,
}: {
  /**
   * Camp, child and address are compared by identity in `memo`, so a card is drawn again from
   * above when one of them changes, and besides that when its own query has news.
   */
  camp: Camp
  childId: string
  href: string
}) {
  const styles = useStyles()
  // Each card asks for its own camp and child. Until the answer is there `data` is `undefined`,
  // and the card is drawn nonetheless.
  const { data } = useCampParticipationDetailsQuery({ camp_id: camp.ref_id, child_id: childId }, readOnReturn)
  // The look depends on two things, the child's place and the state of the camp by its dates. The
  // first may still be missing, so `participationLook` has to take `undefined`.
  const { text, color } = participationLook(data?.participation_details, CampUtils.getCampStatus(camp.dates))
  // A child who has a place is not told that the camp is full, since that matters only to those
  // who still want to come. Before the answer this is `undefined` and counts as not registered.
  const isRegistered = data?.participation_details?.registered
  return (
    <View style={styles.card}>
      <CampSummary
        camp={camp}
        isFull={!isRegistered && isFull(camp, 'parents')}
        name={
          <UIText heading={2} size={16} weight="semiBold" numberOfLines={1}>
            {camp.name}
          </UIText>
        }
      />
      <View style={styles.foot}>
        <AppLink href={href} aria-label={`${translate(text)}: ${camp.name}`} style={styles.state}>
          <UIText text={text} weight="bold" color={color} />
        </AppLink>
      </View>
    </View>
  )
})

/**
 * The callbacks receive the camp, so a list can hand the same three functions to all its cards.
 * Functions made anew for each card would undo the `memo`.
 */
type StaffCampCardProps = {
  camp: Camp
  onOpen: (camp: Camp) => void
  onEdit: (camp: Camp) => void
  onDelete: (camp: Camp) => void
}

/** A camp in the list of the office: a press opens its details, a menu changes it. */
export const StaffCampCard = memo(function StaffCampCard({ camp, onOpen, onEdit, onDelete }: StaffCampCardProps) {
  const styles = useStyles()
  const { currentUserHasPermission } = useUserAuthority()
  // Shared by the card and the name. The card is taken out of the tab order and is not announced
  // as one element, so the name has to do the same for keyboard and screen reader.
  const open = () => onOpen(camp)
  return (
    // For the keyboard and for those who listen, the name is the button.
    <Pressable
      tabIndex={-1}
      accessible={false}
      onPress={open}
      style={state => [styles.card, isLit(state) && styles.lit]}
    >
      <CampSummary
        camp={camp}
        isFull={isFull(camp, 'staff')}
        name={
          <LuTouchableOpacity onPress={open} style={styles.name}>
            <UIText size={16} weight="semiBold" numberOfLines={1}>
              {camp.name}
            </UIText>
          </LuTouchableOpacity>
        }
        menu={
          <ActionMenu
            aria-label={`Actions for ${camp.name}`}
            actions={[
              ...ArrayUtils.returnIf(currentUserHasPermission(['store.camp.update']), {
                name: 'LABEL_EDIT_CAMP',
                icon: pen,
                // Without the permission the entry is not in the array at all, instead of being
                // there and disabled.
                onPress: () => onEdit(camp),
              }),
              ...ArrayUtils.returnIf(currentUserHasPermission(['store.camp.delete']), {
                name: 'LABEL_DELETE_CAMP',
                icon: trash,
                onPress: () => onDelete(camp),
              }),
            ]}
          />
        }
      />
    </Pressable>
  )
})

/**
 * What differs between the two cards comes in as props; the summary itself knows nothing of who is
 * looking.
 */
type CampSummaryProps = {
  camp: Camp
  /** Nobody else can come, however early they are. */
  isFull: boolean
  /**
   * A node and not a text, because it is a heading for families and a button for the office.
   */
  name: ReactNode
  /**
   * Left out by the family card, which offers nothing to change.
   */
  menu?: ReactNode
}

/** What everybody reads of a camp: what it is, when, for how much, and its files. */
function CampSummary({ camp, isFull, name, menu }: CampSummaryProps) {
  const styles = useStyles()
  // `attachments` may be missing from a camp, so it falls back to an empty list. Each file goes by
  // its `blob`, which is both its key and its title when `file_name` is empty.
  const { description, dates, cost, attachments = [] } = camp
  // An empty `dateRange` leaves out the whole calendar fact, so that no icon stands there without
  // a text.
  const { dateRange } = CampUtils.getSortedDates(dates)
  return (
    <>
      <View style={styles.head}>
        <IconDisc icon={tent} color="primary.500" />
        <View style={styles.words}>
          {name}
          <UIText size={12} color="black60" numberOfLines={1}>
            {description}
          </UIText>
        </View>
        {menu}
      </View>
      <View style={styles.facts}>
        {dateRange !== '' && <Fact icon={calendar}>{dateRange}</Fact>}
        <Fact icon={banknote}>{money(cost)}</Fact>
        {isFull && <Fact icon={armchair}>{translate('HINT_NO_SLOTS_AVAILABLE')}</Fact>}
      </View>
      {attachments.map(({ blob, file_name }) => (
        <FileDownload key={blob} title={file_name || blob} blob={blob} />
      ))}
    </>
  )
}

/**
 * `children` must be a text that is ready to be shown, which is why the note on seats is
 * translated before it gets here.
 */
function Fact({ icon, children }: { icon: IconShape; children: string }) {
  const styles = useStyles()
  return (
    <View style={styles.fact}>
      <LuIcon name={icon} color="black54" />
      <UIText>{children}</UIText>
    </View>
  )
}
