import arrowLeft from 'lucide/dist/esm/icons/arrow-left.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import { type Ref, useImperativeHandle } from 'react'
import { useWindowDimensions, View } from 'react-native'
import type { Event } from '@/core/api/events'
import { BookingBadge } from '@/features/calendar/parts/EventStateBadge'
import { LuButton } from '@/ui/basics/LuButton'
import { LuEmptyStateView } from '@/ui/basics/LuEmptyStateView'
import { UIText } from '@/ui/basics/UIText'
import { LuSlider } from '@/ui/overlays/LuSlider'
import { OverlayBody } from '@/ui/overlays/OverlayBody'
import { HeaderMark } from '@/ui/overlays/OverlayHeader'
import { useKeptDialog } from '@/ui/overlays/useKeptDialog'
import { Person } from '@/ui/people/Person'
import { themed } from '@/ui/theme/theme'
import { EventHeading } from './EventHeading'
import { RsvpResponses } from './RsvpResponses'

type Asked = Pick<Event, 'ref_id' | 'name' | 'parents' | 'booking_details'>
export type RsvpResponsesSlideHandle = { show: (event: Asked) => void }

const useStyles = themed(theme => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: theme.space(4),
    paddingVertical: theme.space(3),
    borderBottomWidth: 1,
    borderColor: theme.color('black12'),
  },
  content: { gap: theme.space(5), padding: theme.space(6) },
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(4),
    paddingHorizontal: theme.space(4),
    paddingVertical: theme.space(2),
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('primary24'),
  },
  answers: { padding: theme.space(4) },
}))

/** What each invited parent has answered to the questions of an event, over its details. */
export function RsvpResponsesSlide({ ref }: { ref: Ref<RsvpResponsesSlideHandle> }) {
  const styles = useStyles()
  const { width } = useWindowDimensions()
  const { subject: event, isOpen, open, close } = useKeptDialog<Asked>()
  useImperativeHandle(ref, () => ({ show: open }), [open])
  const parents = event?.parents ?? []
  return (
    <LuSlider
      isOpen={isOpen}
      onClose={close}
      label="LABEL_RSVP_RESPONSES"
      style={{ width: Math.max(width * 0.45, 480) }}
    >
      <View style={styles.header}>
        <LuButton
          variant="ghost"
          size="sm"
          LeftIconName={arrowLeft}
          iconColor="black54"
          testID="CloseEventRsvpResponse"
          onPress={close}
        >
          LABEL_GO_BACK_DETAILS
        </LuButton>
        <HeaderMark icon={x} color="black54" testID="CloseEventRsvpResponse" onPress={close} />
      </View>
      {event && (
        <OverlayBody contentContainerStyle={styles.content}>
          <EventHeading name={event.name} />
          <UIText text="LABEL_RSVP_RESPONSES" heading={3} size={16} weight="semiBold" />
          <LuEmptyStateView isEmpty={parents.length === 0} message="LABEL_NO_RESPONSE" noFlex>
            {parents.map(({ _id, name }) => (
              <View key={_id}>
                <View style={styles.person}>
                  <View style={{ flex: 1 }}>
                    <Person name={name} />
                  </View>
                  {/* Who has said no since has answered all the same. */}
                  <BookingBadge state={event.booking_details?.find(({ user_id }) => user_id === _id)?.state} />
                </View>
                <View style={styles.answers}>
                  <RsvpResponses userId={_id} eventId={event.ref_id} />
                </View>
              </View>
            ))}
          </LuEmptyStateView>
        </OverlayBody>
      )}
    </LuSlider>
  )
}
