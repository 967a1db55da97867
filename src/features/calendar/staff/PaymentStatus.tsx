import users from 'lucide/dist/esm/icons/users.mjs'
import { useRef } from 'react'
import { View } from 'react-native'
import { type Event, useEventRsvpQuestionsQuery } from '@/core/api/events'
import { readOnReturn } from '@/core/api/lists'
import { PaymentStatus as States } from '@/core/enums/events'
import { nameValue } from '@/core/texts/nameValue'
import { translate } from '@/core/texts/translate'
import { ownEmail } from '@/core/utils/ownEmail'
import { BookingBadge } from '@/features/calendar/parts/EventStateBadge'
import { LuButton } from '@/ui/basics/LuButton'
import { RetryButton } from '@/ui/basics/RetryButton'
import { UIText } from '@/ui/basics/UIText'
import { IconDisc } from '@/ui/layout/IconFact'
import { LuAccordion } from '@/ui/layout/LuAccordion'
import { Person } from '@/ui/people/Person'
import { themed } from '@/ui/theme/theme'
import { RsvpResponsesSlide, type RsvpResponsesSlideHandle } from './RsvpResponsesSlide'

const useStyles = themed(theme => ({
  guests: { gap: theme.space(4) },
  heading: { flexDirection: 'row', alignItems: 'center', gap: theme.space(3) },
  guest: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.space(4),
    marginHorizontal: -16,
    paddingHorizontal: theme.space(4),
    paddingVertical: theme.space(2),
    borderTopWidth: 1,
    borderColor: theme.color('black12'),
  },
  requester: { backgroundColor: theme.color('primary24') },
  person: { flex: 1 },
  payment: { alignItems: 'flex-end', gap: 2 },
  badge: {
    paddingHorizontal: theme.space(2),
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('success.200'),
  },
}))

/** Who is invited to an event, who of them has paid, and the way to what they have answered. */
export function PaymentStatus({ event }: { event: Event }) {
  const styles = useStyles()
  const responses = useRef<RsvpResponsesSlideHandle>(null)
  const { currentData, isError, refetch } = useEventRsvpQuestionsQuery({ eventId: event.ref_id }, readOnReturn)
  const { parents = [], staffs = [], booking_details, payment_amount, requester_profile } = event
  const hasQuestions = (currentData?.questions ?? []).length > 0

  return (
    <View style={styles.guests}>
      <View style={styles.heading}>
        <IconDisc icon={users} color="black60" />
        <UIText heading={3} size={16} weight="semiBold">
          {`${translate('LABEL_GUEST')} (${staffs.length + parents.length})`}
        </UIText>
      </View>
      {hasQuestions && (
        <LuButton
          variant="subtle"
          size="sm"
          onPress={() => responses.current?.show(event)}
          style={{ alignSelf: 'flex-start' }}
        >
          View RSVP Responses
        </LuButton>
      )}
      {!currentData && isError && <RetryButton onPress={refetch} />}
      <GuestSection title="LABEL_PARENTS" count={parents.length}>
        {parents.map(({ _id, name, email, avatar, payment_status = States.UNPAID }) => (
          <View key={_id} role="listitem" style={[styles.guest, _id === requester_profile?.id && styles.requester]}>
            <View style={styles.person}>
              <Person name={name} photo={avatar?.url} about={ownEmail(email)} />
            </View>
            <BookingBadge state={booking_details?.find(({ user_id }) => user_id === _id)?.state} />
            {!!payment_amount && (
              <View style={styles.payment}>
                <UIText text="LABEL_PAYMENT_STATUS" size={12} color="black60" />
                <View style={styles.badge}>
                  <UIText size={12} weight="semiBold">
                    {nameValue(payment_status)}
                  </UIText>
                </View>
              </View>
            )}
          </View>
        ))}
      </GuestSection>
      <GuestSection title="LABEL_STAFFS" count={staffs.length}>
        {staffs.map(({ _id, name, email, avatar }) => (
          <View key={_id} role="listitem" style={styles.guest}>
            <Person name={name} photo={avatar?.url} about={ownEmail(email)} />
          </View>
        ))}
      </GuestSection>
      <RsvpResponsesSlide ref={responses} />
    </View>
  )
}

type GuestSectionProps = { title: string; count: number; children: React.ReactNode }

const GuestSection = ({ title, count, children }: GuestSectionProps) => (
  <LuAccordion
    title={`${translate(title).toUpperCase()} (${count})`}
    borderColor="black12"
    borderRadius={4}
    pxSummary={16}
    pySummary={8}
  >
    {count > 0 && (
      <View role="list" style={{ marginVertical: -8 }}>
        {children}
      </View>
    )}
  </LuAccordion>
)
