import badgeCheck from 'lucide/dist/esm/icons/badge-check.mjs'
import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import { ScrollView, View } from 'react-native'
import type { EventType } from '@/core/api/events'
import { urlByName, useManifestQuery } from '@/core/api/tenant'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { AppLink } from '@/shell/router/AppLink'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { EntryButtons } from '@/ui/basics/EntryButtons'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { useToday } from '@/ui/basics/useToday'
import { LuChipItem } from '@/ui/choices/LuChipItem'
import { LuList } from '@/ui/lists/LuList'
import { useResponsiveValue } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'

type CardActions = {
  /** For families: the address at which an event of a type is asked for. */
  participateAt?: (type: EventType) => string
  /** For those who may change the types; the built-in ones stay. */
  onEdit?: (type: EventType) => void
  onDelete?: (type: EventType) => void
}

const useStyles = themed(theme => ({
  list: { flex: 1, backgroundColor: theme.color('white') },
  content: { padding: theme.space(1) },
  place: { flexGrow: 1, padding: theme.space(3) },
  card: {
    flexGrow: 1,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: theme.color('gray.300'),
    borderRadius: theme.radius.sm,
  },
  tag: {
    position: 'absolute',
    top: theme.space(2),
    right: theme.space(2),
    paddingHorizontal: theme.space(2),
    paddingVertical: 2,
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('white'),
  },
  about: { flexGrow: 1, gap: theme.space(2), padding: theme.space(4) },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2) },
  title: { flexShrink: 1 },
  actions: { flexDirection: 'row', marginLeft: 'auto', marginVertical: -12, marginRight: -12 },
  dates: { flexDirection: 'row', gap: theme.space(2) },
  participate: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    marginTop: 'auto',
    borderWidth: 1,
    borderColor: theme.color('primary.500'),
    borderRadius: theme.radius.md,
  },
}))

/** The types of events: families ask for one, staff see for which days and change them. */
export function ParticipateActivityCard({ types, ...actions }: CardActions & { types: readonly EventType[] }) {
  const styles = useStyles()
  // Staff have them in a side panel.
  const columns = useResponsiveValue(actions.participateAt ? { base: 1, md: 2, xl: 3 } : { base: 1 })
  return (
    <LuList
      data={types}
      columns={columns}
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.content}
    >
      {type => <TypeCard type={type} {...actions} />}
    </LuList>
  )
}

function TypeCard({ type, participateAt, onEdit, onDelete }: CardActions & { type: EventType }) {
  const styles = useStyles()
  const { data: manifest } = useManifestQuery()
  const mayChange = useUserAuthority().currentUserHasPermission(['calendar.event_type.update'])
  const { name, description, banner, general_event, default_event_type } = type
  return (
    <View style={styles.place}>
      <View style={styles.card}>
        <UIImage
          source={banner?.url || urlByName(manifest?.icons, 'event_type_banner')}
          fit="cover"
          width="100%"
          height={65}
        />
        {default_event_type && !participateAt && (
          <View style={styles.tag}>
            <UIText text="LABEL_DEFAULT" size={12} weight="semiBold" color="primary.800" />
          </View>
        )}
        <View style={styles.about}>
          <View style={styles.titleRow}>
            <UIText heading={2} size={16} weight="semiBold" style={styles.title}>
              {name}
            </UIText>
            {general_event && (
              <View role="img" aria-label={translate('LABEL_GENERAL_EVENT')}>
                <LuIcon name={badgeCheck} size={18} color="primary.500" />
              </View>
            )}
            {mayChange && (onEdit || onDelete) && (
              <View style={styles.actions}>
                <EntryButtons
                  name={name}
                  onEdit={onEdit && (() => onEdit(type))}
                  onDelete={default_event_type ? undefined : onDelete && (() => onDelete(type))}
                />
              </View>
            )}
          </View>
          {description && (
            <UIText numberOfLines={2} color="black60">
              {description}
            </UIText>
          )}
          {participateAt ? (
            <AppLink
              href={participateAt(type)}
              aria-label={`${translate('BTN_PARTICIPATE')}, ${name}`}
              style={styles.participate}
            >
              <UIText text="BTN_PARTICIPATE" weight="semiBold" color="primary.700" />
            </AppLink>
          ) : (
            <AvailableDates name={name} dates={type.available_dates} />
          )}
        </View>
      </View>
    </View>
  )
}

function AvailableDates({ name, dates = [] }: { name: string; dates?: string[] }) {
  const styles = useStyles()
  const today = useToday()
  return (
    <>
      <View style={styles.titleRow}>
        <LuIcon name={calendar} size={16} color="black54" />
        <UIText text="LABEL_AVAILABLE_DATES" size={12} color="black60" />
      </View>
      <ScrollView
        horizontal
        // The arrow keys lead to those beyond the edge.
        tabIndex={0}
        role="group"
        aria-label={`${translate('LABEL_AVAILABLE_DATES')}, ${name}`}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.dates}
      >
        {dates
          .filter(date => date >= today)
          .map(date => (
            <LuChipItem key={date}>{DateUtils.formatDate(date)}</LuChipItem>
          ))}
      </ScrollView>
    </>
  )
}
