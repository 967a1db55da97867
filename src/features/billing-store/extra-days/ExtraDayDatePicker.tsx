import bell from 'lucide/dist/esm/icons/bell.mjs'
import { useEffect, useRef, useState } from 'react'
import { useForm } from 'react-final-form'
import { View } from 'react-native'
import { useAgeGroupStagesQuery } from '@/core/api/children'
import { useLazyExtraDayScheduleQuery } from '@/core/api/extraDays'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { money } from '@/core/utils/money'
import { CareTotal, CareTotals } from '@/features/billing-store/parts/CareTotals'
import {
  CareChildField,
  type CareValues,
  useCareChild,
  useCareSlots,
  useTurn,
} from '@/features/billing-store/parts/careForm'
import { AwaitedSlotCard, ExtraCareSlotCard } from '@/features/billing-store/parts/ExtraCareSlotCard'
import { isWeekend } from '@/features/billing-store/parts/extraCareRules'
import { RetryButton } from '@/ui/basics/RetryButton'
import { UIText } from '@/ui/basics/UIText'
import { LuSelectCalendar } from '@/ui/dates/LuSelectCalendar'
import { useHold } from '@/ui/entries/sending'
import { LuField } from '@/ui/fields/LuField'
import { AlertMessage } from '@/ui/notes/AlertMessage'
import { useRevealed } from '@/ui/overlays/useRevealed'
import { themed } from '@/ui/theme/theme'
import { priceOfExtraDays } from './extraDayRules'

const useStyles = themed(theme => ({
  picker: { gap: theme.space(4) },
  slots: { gap: theme.space(2) },
}))

/**
 * Picks the child and its extra days in a form of `CareValues`, each with the hours that the school has for it. With
 * `editDate` it is about one request, which begins on that day and can move to another.
 */
export function ExtraDayDatePicker({ editDate }: { editDate?: string }) {
  const styles = useStyles()
  const { id } = useCareChild()
  const turn = useTurn(id)
  return (
    <View style={styles.picker}>
      <CareChildField isFixed={editDate !== undefined} />
      {/* What has been chosen and said was about the child before. */}
      <Days key={turn} childId={id} editDate={editDate} />
    </View>
  )
}

function Days({ childId, editDate }: { childId?: string; editDate?: string }) {
  const styles = useStyles()
  const { firstDay } = useCareChild()
  const { slots, changeSlots } = useCareSlots()
  const [chosen, setChosen] = useState<string>()
  const [warning, setWarning] = useState<string>()
  const [readSchedule, { isFetching }] = useLazyExtraDayScheduleQuery()
  // Whoever is quick would book without the day, or leave the request on its old one.
  useHold(isFetching)
  const lastChosen = useRef<string>(undefined)
  const isShown = useRef(false)

  async function chooseDay(date: string) {
    lastChosen.current = date
    setChosen(date)
    setWarning(undefined)
    if (!childId) return
    if (isWeekend(date)) return setWarning('ERROR_WEEKEND_NOT_ALLOWED_FOR_EXTRA_CARE')

    const { data, isError } = await readSchedule({ childId, params: { date } })
    // Somebody may have gone on to another child meanwhile, and of an edited request only the last day counts.
    const isLast = lastChosen.current === date
    if (!isShown.current || (editDate && !isLast)) return
    if (data?.start_end_time && !isError) {
      const slot = { date, ...data.start_end_time }
      changeSlots(others => (editDate ? [slot] : [...others.filter(other => other.date !== date), slot]))
      setChosen(current => (current === date ? undefined : current))
    } else if (isLast) {
      setWarning(isError ? 'ERROR_READ_DAY' : 'ERROR_SCHEDULE_FOR_SELECTED_DATE_ALREADY_EXISTS')
    }
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: the request begins with its own day, a child with one pressed before it came
  useEffect(() => {
    isShown.current = true
    const first = chosen ?? editDate
    if (first) void chooseDay(first)
    return () => {
      isShown.current = false
    }
  }, [childId])

  const picked = slots.map(({ date }) => date)
  // On a phone it lies below the calendar.
  const notice = useRevealed(warning)

  return (
    <>
      <LuSelectCalendar
        width="100%"
        opensOn={editDate}
        minDate={firstDay}
        selectedDates={[...picked, ...(chosen ? [chosen] : [])]}
        refusedDate={warning && chosen}
        disabledDates={picked}
        onSelectDate={date => void chooseDay(DateUtils.serializeDate(date))}
      />
      {warning && (
        <View ref={notice}>
          <AlertMessage type="warning" icon={bell} message={warning} />
        </View>
      )}
      <View role="list" style={styles.slots}>
        {slots.map(slot => (
          <ExtraCareSlotCard
            key={slot.date}
            slot={slot}
            onRemove={() => changeSlots(all => all.filter(({ date }) => date !== slot.date))}
          />
        ))}
        {isFetching && chosen && <AwaitedSlotCard date={chosen} />}
      </View>
      <CareTotals>
        <CareTotal label="LABEL_TOTAL_NO_OF_DAYS">{`${slots.length} ${translate('LABEL_DAYS')}`}</CareTotal>
        <TotalCost days={slots.length} isNeeded={!editDate} />
      </CareTotals>
    </>
  )
}

const isNumber = (value: unknown) => (typeof value === 'number' ? undefined : 'ERROR_REQUIRED')

/**
 * What the days cost. The form can't be sent before that is known: a day would be free, and no payment would follow.
 * Moving a day costs nothing more, so nobody waits for it then.
 */
function TotalCost({ days, isNeeded }: { days: number; isNeeded: boolean }) {
  const form = useForm<CareValues>()
  const { ageGroupId, isKnown } = useCareChild()
  const { data, isError, refetch } = useAgeGroupStagesQuery()
  const cost = data && isKnown ? priceOfExtraDays(data.stages, ageGroupId, days) : undefined
  useEffect(() => form.change('total_cost', cost), [form, cost])

  return (
    <LuField<number> name="total_cost" validate={isNeeded ? isNumber : undefined}>
      {() => (
        <View>
          <CareTotal label="LABEL_TOTAL_COST">
            {isError && !data ? <RetryButton onPress={refetch} /> : money(cost)}
          </CareTotal>
          {!isNeeded && <UIText text="Moving the day costs nothing more." size={12} color="black60" />}
        </View>
      )}
    </LuField>
  )
}
