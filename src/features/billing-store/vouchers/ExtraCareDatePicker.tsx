import { skipToken } from '@reduxjs/toolkit/query'
import bell from 'lucide/dist/esm/icons/bell.mjs'
import clock from 'lucide/dist/esm/icons/clock.mjs'
import sun from 'lucide/dist/esm/icons/sun.mjs'
import { useState } from 'react'
import { View } from 'react-native'
import type { DateTimeSlot, ExtraCareRequest } from '@/core/api/extraCare'
import { readOnReturn } from '@/core/api/lists'
import { useMyVoucherQuery, useScheduleEndTimeQuery } from '@/core/api/vouchers'
import { AvailExtraHoursFlag } from '@/core/enums/store'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { CareTotal, CareTotals } from '@/features/billing-store/parts/CareTotals'
import { CareChildField, useCareChild, useCareSlots, useTurn } from '@/features/billing-store/parts/careForm'
import { ExtraCareSlotCard } from '@/features/billing-store/parts/ExtraCareSlotCard'
import { isWeekend } from '@/features/billing-store/parts/extraCareRules'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { ClockDialog } from '@/ui/dates/ClockDialog'
import { LuSelectCalendar } from '@/ui/dates/LuSelectCalendar'
import { AlertMessage } from '@/ui/notes/AlertMessage'
import { UIInfoCard } from '@/ui/notes/UIInfoCard'
import { useRevealed } from '@/ui/overlays/useRevealed'
import { themed } from '@/ui/theme/theme'
import {
  type ExtraHoursOffer,
  earlyBird,
  fullDays,
  hasSlot,
  hoursFor,
  latePickup,
  pickupError,
  processScheduleTiming,
  warning,
} from './scheduleTiming'

const useStyles = themed(theme => ({
  picker: { gap: theme.space(4) },
  /** As high as the line that will stand there. */
  awaited: { height: 58 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.space(3) },
  button: { flexGrow: 1, flexBasis: 140, paddingHorizontal: theme.space(2) },
  slots: { gap: theme.space(2) },
}))

/**
 * Picks the child and its extra hours in a form of `CareValues`: an early bird, a late pickup or both on each day. With a
 * request it is about that one, which begins on its own day and can move to another.
 */
export function ExtraCareDatePicker({ request }: { request?: ExtraCareRequest }) {
  const styles = useStyles()
  const { id } = useCareChild()
  const turn = useTurn(id)
  return (
    <View style={styles.picker}>
      <UIText text="HINT_ADD_EXTRA_CARE_FOR_ONE_CHILD" />
      <UIInfoCard info="HINT_VOUCHER_DEDUCTION" />
      <CareChildField isFixed={request !== undefined} />
      {request ? <Booked request={request} /> : <HoursLeft childId={id} />}
      {/* The day that has been chosen was one of the child before. */}
      <Hours key={turn} childId={id} request={request} />
    </View>
  )
}

/** What moves. It stays as it is until a new day and time have been picked. */
function Booked({
  request: { date, start_time = '', pick_up_time: end_time = '', flag },
}: {
  request: ExtraCareRequest
}) {
  const styles = useStyles()
  return (
    <View style={styles.slots}>
      <UIText weight="semiBold">Booked so far</UIText>
      <ExtraCareSlotCard slot={{ date, start_time, end_time, flag }} />
      <UIText size={12} color="black60">
        Choose the day, then add the new time below the calendar.
      </UIText>
    </View>
  )
}

function Hours({ childId, request }: { childId?: string; request?: ExtraCareRequest }) {
  const styles = useStyles()
  const { firstDay } = useCareChild()
  const { slots, changeSlots } = useCareSlots()
  const [date, setDate] = useState(request?.date)
  const [error, setError] = useState<string>()
  const [showsClock, setShowsClock] = useState(false)
  const [added, setAdded] = useState<DateTimeSlot>()
  const { offer, isReading, readAgain } = useOffer(childId, date, request)

  function chooseDay(day?: string) {
    setError(undefined)
    if (day && day === date) readAgain()
    else setDate(day)
  }
  function add(slot: DateTimeSlot) {
    changeSlots(others => [...others, slot])
    setAdded(slot)
    chooseDay()
  }
  function pickUpAt(time: string, from: string) {
    setShowsClock(false)
    const found = pickupError(time, from)
    setError(found)
    if (!found) add(latePickup(date!, from, time))
  }

  const { alertMessage, earlyBirdUntil, pickupFrom } = offer ?? {}
  // A request that moves is a single slot.
  const canAdd = (flag: AvailExtraHoursFlag) => !(request && slots.length > 0) && !hasSlot(slots, date!, flag)
  const canPickUp = pickupFrom !== undefined && canAdd(AvailExtraHoursFlag.AFTERNOON)
  const canComeEarly = earlyBirdUntil !== undefined && canAdd(AvailExtraHoursFlag.MORNING)
  const shown = error ? warning(error).alertMessage : alertMessage

  const needed = hoursFor(slots)
  const left = useHoursLeft(childId) ?? needed

  // On a phone, both lie below the calendar.
  const options = useRevealed(date !== request?.date && shown?.message)
  const list = useRevealed(added)

  return (
    <>
      <LuSelectCalendar
        width="100%"
        minDate={firstDay}
        selectedDates={[...fullDays(slots), ...(date ? [date] : [])]}
        refusedDate={alertMessage?.type === 'warning' ? date : undefined}
        disabledDates={fullDays(slots)}
        onSelectDate={day => chooseDay(DateUtils.serializeDate(day))}
      />
      <View ref={options} style={styles.picker}>
        {shown ? <AlertMessage {...shown} icon={bell} /> : isReading && <View style={styles.awaited} />}
        <View style={styles.buttons}>
          <LuButton
            variant="outline"
            endIconName={clock}
            aria-disabled={!canPickUp}
            isLoading={isReading}
            onPress={() => canPickUp && setShowsClock(true)}
            style={styles.button}
          >
            BTN_PICKUP_TIME
          </LuButton>
          <LuButton
            variant="outline"
            endIconName={sun}
            aria-disabled={!canComeEarly}
            isLoading={isReading}
            onPress={() => canComeEarly && add(earlyBird(date!, earlyBirdUntil!))}
            style={styles.button}
          >
            BTN_ADD_EARLY_BIRD
          </LuButton>
        </View>
      </View>
      <View ref={list} style={styles.picker}>
        <View role="list" style={styles.slots}>
          {slots.map(slot => (
            <ExtraCareSlotCard
              key={`${slot.date} ${slot.flag}`}
              slot={slot}
              onRemove={() => changeSlots(all => all.filter(other => other !== slot))}
            />
          ))}
        </View>
        <CareTotals>
          <CareTotal label="These times take" color={!request && needed > left ? 'error.700' : undefined}>
            {inHours(needed)}
          </CareTotal>
        </CareTotals>
      </View>
      {showsClock && pickupFrom && (
        <ClockDialog
          label="LABEL_PICKUP_TIME"
          start={pickupFrom}
          onCancel={() => setShowsClock(false)}
          onConfirm={time => pickUpAt(time, pickupFrom)}
        />
      )}
    </>
  )
}

const inHours = (count: number) => `${count} ${translate('LABEL_HOURS')}`

/** What the child has to pay with. */
function useHoursLeft(childId?: string) {
  const { currentData } = useMyVoucherQuery(childId ? { childId } : skipToken, readOnReturn)
  return currentData && (currentData.my_voucher?.remaining_hours ?? 0)
}

function HoursLeft({ childId }: { childId?: string }) {
  const left = useHoursLeft(childId)
  return <CareTotal label="Left on the voucher">{left === undefined ? '' : inHours(left)}</CareTotal>
}

/** What can be added on a day. It is asked for each time that a day is chosen, as others book meanwhile. */
function useOffer(childId?: string, date?: string, request?: ExtraCareRequest) {
  const isClosed = date !== undefined && isWeekend(date)
  // The hours that are being moved don't stand in their own way.
  const own = request && date === request.date ? ({ edit: true, flag: request.flag } as const) : {}
  const asked = childId && date && !isClosed ? { childId, params: { date, ...own } } : skipToken
  const { currentData, isFetching, isError, refetch } = useScheduleEndTimeQuery(asked, {
    refetchOnMountOrArgChange: true,
  })

  let offer: ExtraHoursOffer | undefined
  if (isClosed) offer = warning('ERROR_WEEKEND_NOT_ALLOWED_FOR_EXTRA_CARE')
  else if (isError) offer = warning('ERROR_READ_DAY')
  else if (currentData) offer = processScheduleTiming(currentData.schedule_timing)
  return {
    offer: isFetching ? undefined : offer,
    isReading: isFetching,
    readAgain: () => void (asked !== skipToken && refetch()),
  }
}
