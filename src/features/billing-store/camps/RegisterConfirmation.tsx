import { Redirect, useLocalSearchParams } from 'expo-router'
import tent from 'lucide/dist/esm/icons/tent.mjs'
import { useState } from 'react'
import { View } from 'react-native'
import {
  type Camp,
  campsApi,
  type ParticipationDetails,
  useCampParticipationDetailsQuery,
  useCampQuery,
  useRegisterForCampMutation,
} from '@/core/api/camps'
import { type Student, useStudentQuery } from '@/core/api/children'
import { isDone } from '@/core/api/isRefused'
import { readOnReturn } from '@/core/api/lists'
import { PaymentStatus } from '@/core/enums/events'
import { UserRole } from '@/core/enums/users'
import { CampUtils } from '@/core/utils/CampUtils'
import { fullName } from '@/core/utils/fullName'
import { money } from '@/core/utils/money'
import { thank, usePaymentSheet } from '@/features/billing-store/payments/PaymentSlide'
import { CoverPhoto } from '@/illustrations/CoverPhoto'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { PageTitle } from '@/shell/router/PageTitle'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import { PageScroll } from '@/ui/basics/PageScroll'
import { UIText } from '@/ui/basics/UIText'
import { CostLine, TotalCost } from '@/ui/costs/CostLine'
import { useUnchanged } from '@/ui/forms/useUnchanged'
import { IconDisc } from '@/ui/layout/IconFact'
import { UIInfoCard } from '@/ui/notes/UIInfoCard'
import { LuAvatar } from '@/ui/people/LuAvatar'
import { themed } from '@/ui/theme/theme'
import { type CampOrder, campsPage } from './addresses'
import { campCosts, registrationFor } from './campRules'
import { RegisteredNote } from './RegisteredNote'

const useStyles = themed(theme => ({
  page: { backgroundColor: theme.color('white') },
  column: { alignSelf: 'center', width: '100%', maxWidth: 720, gap: theme.space(4), padding: theme.space(4) },
  box: {
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: theme.radius.md,
    borderColor: theme.color('black12'),
  },
  cover: { height: 54 },
  child: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: theme.space(3),
    padding: theme.space(3),
    paddingTop: theme.space(2),
  },
  photo: { marginTop: -36 },
  name: { flexGrow: 1 },
  order: { gap: theme.space(3), padding: theme.space(4) },
  camp: { flexDirection: 'row', gap: theme.space(3) },
  words: { flex: 1, gap: 2 },
  total: { paddingTop: theme.space(3), borderTopWidth: 1, borderColor: theme.color('black12') },
}))

/** What a place in a camp comes to, and its payment. */
export default function RegisterConfirmation() {
  const styles = useStyles()
  const { campId = '', childId = '', ...order } = useLocalSearchParams<CampOrder>()
  const isParent = useUserAuthority().userMatchesRole(UserRole.PARENT)
  const skip = !isParent || campId === '' || childId === ''
  const campRead = useCampQuery({ campId }, { ...readOnReturn, skip })
  const childRead = useStudentQuery({ childId }, { skip })
  const placeRead = useCampParticipationDetailsQuery({ camp_id: campId, child_id: childId }, { ...readOnReturn, skip })

  if (skip) return <Redirect href={campsPage} />
  const [camp, child, place] = [campRead.currentData?.camp, childRead.currentData, placeRead.currentData]
  if (!camp || !child || !place) return <MissingAnswers reads={[campRead, childRead, placeRead]} />
  return (
    <>
      <PageTitle>LABEL_REGISTER_CAMP_CONFIRMATION</PageTitle>
      <PageScroll style={styles.page}>
        <View style={styles.column}>
          <ChildHeader child={child} />
          <Order
            key={JSON.stringify([campId, childId, order])}
            camp={camp}
            childId={childId}
            childName={child.basic_profile.first_name}
            order={order}
            details={place.participation_details}
            isReading={placeRead.isFetching}
          />
        </View>
      </PageScroll>
    </>
  )
}

function ChildHeader({ child: { basic_profile, rooms = [] } }: { child: Student }) {
  const styles = useStyles()
  const { stage, avatar, cover_photo } = basic_profile
  const name = fullName(basic_profile)
  return (
    <View style={styles.box}>
      <View style={styles.cover}>
        <CoverPhoto url={cover_photo?.url} />
      </View>
      <View style={styles.child}>
        <View style={styles.photo}>
          <LuAvatar aria-hidden source={avatar?.url} name={name} size="lg" borderWidth={3} />
        </View>
        <UIText heading={2} size={16} weight="semiBold" style={styles.name}>
          {name}
        </UIText>
        <UIText size={12} color="black60">
          {`${stage} | ${rooms.find(({ primary }) => primary)?.name ?? '-'}`}
        </UIText>
      </View>
    </View>
  )
}

type OrderProps = {
  camp: Camp
  childId: string
  childName: string
  order: Partial<CampOrder>
  details?: ParticipationDetails
  /** Whether the child is registered is being asked again. */
  isReading: boolean
}

const isLate = ({ dates }: Camp) => registrationFor(CampUtils.getCampStatus(dates), 'parents') === 'late'

function Order({ camp, childId, childName, order, details, isReading }: OrderProps) {
  const { meal, mealType, registeredId } = order
  const styles = useStyles()
  const router = useExtendedRouter()
  const [register, { data: booked, isLoading: isBooking }] = useRegisterForCampMutation()
  // By the next frame the sheet has closed; this page stands still once it is left.
  const { pay, paymentSheet } = usePaymentSheet(thank, () => requestAnimationFrame(() => router.push(campsPage)))

  const heldId = details?.participation_id
  /** The places of which the school has told here. Those that it no longer has were cancelled. */
  const [toldIds, setToldIds] = useState(registeredId ? [registeredId] : [])
  if (heldId && !toldIds.includes(heldId)) setToldIds([...toldIds, heldId])
  // Of a new one the school tells with its next answer.
  const placeId = heldId ?? (booked && !toldIds.includes(booked.id) ? booked.id : undefined)
  const isCancelled = !placeId && toldIds.length > 0

  const isMealOrdered = meal === 'true'
  const costsOf = (camp: Camp) => campCosts(camp, { meal: isMealOrdered, lateFee: isLate(camp) })
  /** The bill keeps them, whatever the camp costs by now. */
  const [bookedCosts, setBookedCosts] = useState<ReturnType<typeof costsOf>>()
  const costs = (placeId && bookedCosts) || costsOf(camp)
  /** What a parent agrees to. */
  const termsOf = (camp: Camp) => [costsOf(camp).total, CampUtils.getSortedDates(camp.dates).sortedDates]
  // Late is who presses after midnight, but the page still shows yesterday’s sum.
  const terms = termsOf(camp)
  const isCampSeen = useUnchanged(
    campsApi.endpoints.camp,
    'Camp',
    answer => termsOf(answer.camp),
    'The camp has changed meanwhile. Nothing is booked yet: please look at its days and its price.',
  )
  const isPlaceSeen = useUnchanged(
    campsApi.endpoints.campParticipationDetails,
    'Camp',
    ({ participation_details = {} }) => participation_details,
    'The registration has changed meanwhile. Please look at it once more.',
  )
  const isSettled = placeId !== undefined && (costs.total === 0 || details?.payment_status === PaymentStatus.PAID)
  /** Somebody else has booked meanwhile, perhaps with lunch or without the fee: only the bill has that sum. */
  const isBookedElsewhere = !isBooking && ![undefined, registeredId, booked?.id].includes(heldId)

  async function registerAndPay() {
    let id = placeId
    if (id) {
      if (!(await isPlaceSeen({ camp_id: camp.ref_id, child_id: childId }, details))) return
    } else {
      // Parents can’t cancel a camp.
      if (!(await isCampSeen({ campId: camp.ref_id }, terms))) return
      const participation = {
        child_id: childId,
        ordering_meal: isMealOrdered,
        late_registered: isLate(camp),
        ...(mealType && { meal_type: mealType }),
      }
      const outcome = await register({ campId: camp.ref_id, body: { participation } })
      if (!isDone(outcome)) return
      setBookedCosts(costs)
      id = outcome.data!.id
    }
    const unpaidNote = `${childName} is registered. You can also pay later: the bill is under Billing.`
    if (costs.total !== 0) pay({ checkoutData: { id, scope: 'Store::Participation' }, amount: costs.total, unpaidNote })
  }

  return (
    <>
      <View style={[styles.box, styles.order]}>
        <UIText text="LABEL_CAMP_DETAILS" heading={2} weight="semiBold" color="black60" />
        <View style={styles.camp}>
          <IconDisc icon={tent} color="primary.500" />
          <View style={styles.words}>
            <UIText weight="semiBold" numberOfLines={1}>
              {camp.name}
            </UIText>
            <UIText size={12} color="black60" numberOfLines={1}>
              {camp.description}
            </UIText>
            <UIText size={12}>{CampUtils.getSortedDates(camp.dates).dateRange}</UIText>
          </View>
        </View>
        {!isBookedElsewhere && (
          <>
            {isMealOrdered && (
              <CostLine
                label="LABEL_MEAL"
                value={placeId || camp.including_meal ? money(costs.meal) : 'No longer offered'}
              />
            )}
            <CostLine label="LABEL_COST" value={money(costs.camp)} />
            {costs.lateFee > 0 && <CostLine label="LABEL_LATE_REGISTRATION_FEE" value={money(costs.lateFee)} />}
            <View style={styles.total}>
              <TotalCost value={costs.total} />
            </View>
          </>
        )}
      </View>
      {isBookedElsewhere ? (
        <RegisteredNote details={details!} />
      ) : (
        <>
          {isSettled && <UIInfoCard info="HINT_ALREADY_REGISTERED_CAMP" />}
          {isCancelled && (
            <UIInfoCard
              variant="warning"
              info={`The school has cancelled ${childName}’s place in this camp. If you have paid for it, please ask the school before you book again.`}
            />
          )}
          <LuButton testID="confirmBtn" isDisabled={isSettled} isLoading={isReading} onPress={registerAndPay}>
            LABEL_PAY_NOW
          </LuButton>
        </>
      )}
      {paymentSheet}
    </>
  )
}
