import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import check from 'lucide/dist/esm/icons/check.mjs'
import clock from 'lucide/dist/esm/icons/clock.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { type EventFilter, type EventRow, useEventsQuery } from '@/core/api/events'
import { readOnReturn } from '@/core/api/lists'
import type { EventState } from '@/core/enums/events'
import { translate } from '@/core/texts/translate'
import { isExpired } from '@/features/calendar/parts/isExpired'
import { ListAnswer } from '@/shell/pages/ListAnswer'
import { Entry } from '@/ui/basics/Entry'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { UIText } from '@/ui/basics/UIText'
import { useToday } from '@/ui/basics/useToday'
import { OverlayBody } from '@/ui/overlays/OverlayBody'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'
import { EventRequestCard } from './EventRequestCard'

export type BoardFilters = Omit<EventFilter, 'state'>

type EventRequestsScrollViewProps = {
  state: Exclude<EventState, 'canceled'>
  filters: BoardFilters
  query: string
  /** What stands above the cards. */
  children?: ReactNode
  onPressEvent: (event: EventRow) => void
  // What can still be decided.
  onApproveEvent?: (event: EventRow) => void
  onRejectEvent?: (event: EventRow) => void
}

const heads: Record<
  EventRequestsScrollViewProps['state'],
  { title: string; icon: IconShape; color: ColorToken; count: ColorToken }
> = {
  requested: { title: 'LABEL_PENDING', icon: clock, color: 'secondary.400', count: 'secondary.700' },
  approved: { title: 'LABEL_APPROVED', icon: check, color: 'success.400', count: 'success.700' },
  rescheduled: { title: 'LABEL_RESCHEDULED', icon: calendar, color: 'secondary.300', count: 'secondary.600' },
  rejected: { title: 'LABEL_REJECTED', icon: x, color: 'error.500', count: 'error.700' },
}

const useStyles = themed(theme => ({
  column: { flex: 1, gap: theme.space(2) },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(2),
    minHeight: 48,
    paddingHorizontal: theme.space(3),
    borderTopWidth: 2,
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('white'),
  },
  title: { flex: 1 },
  cards: { gap: theme.space(2) },
}))

/** The newest events of one state; its head counts them all. */
export function EventRequestsScrollView({
  state,
  filters,
  query,
  children,
  onPressEvent,
  onApproveEvent,
  onRejectEvent,
}: EventRequestsScrollViewProps) {
  const theme = useTheme()
  const styles = useStyles()
  const today = useToday()
  const { title, icon, color, count } = heads[state]
  const read = useEventsQuery(
    { page: 1, per_page: 30, query, sort_by: { created_at: 'desc' }, filter: { ...filters, state: [state] } },
    readOnReturn,
  )
  return (
    <View role="region" aria-label={translate(title)} style={styles.column}>
      <View style={[styles.head, { borderTopColor: theme.color(color) }]}>
        <LuIcon name={icon} color={color} />
        <UIText text={title} heading={2} size={16} weight="semiBold" style={styles.title} />
        <UIText size={18} weight="semiBold" color={count}>
          {read.currentData?.meta.total}
        </UIText>
      </View>
      {children}
      <OverlayBody showsVerticalScrollIndicator={false}>
        <ListAnswer read={read}>
          {({ events }) => (
            <View role="list" style={styles.cards}>
              {/* What is over comes last. */}
              {[...events]
                .sort((a, b) => Number(isExpired(a, today)) - Number(isExpired(b, today)))
                .map(event => (
                  <Entry key={event._id} item={event}>
                    {event => (
                      <EventRequestCard
                        event={event}
                        isOver={isExpired(event, today)}
                        onPress={onPressEvent}
                        onApprove={onApproveEvent}
                        onReject={onRejectEvent}
                      />
                    )}
                  </Entry>
                ))}
            </View>
          )}
        </ListAnswer>
      </OverlayBody>
    </View>
  )
}
