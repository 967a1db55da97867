import trash from 'lucide/dist/esm/icons/trash.mjs'
import { useState } from 'react'
import { View } from 'react-native'
import { isDone, type WriteOutcome } from '@/core/api/isRefused'
import { useAddSlotMutation, useDeleteSlotMutation } from '@/core/api/tours'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { disabledInPlace } from '@/ui/basics/disabledInPlace'
import { EmptyState } from '@/ui/basics/EmptyState'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { LuTimePicker } from '@/ui/dates/LuTimePicker'
import { LuModal } from '@/ui/overlays/LuModal'
import { OverlayBody } from '@/ui/overlays/OverlayBody'
import { showResultToast } from '@/ui/overlays/toasts'
import { useRevealed } from '@/ui/overlays/useRevealed'
import { useMdMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { slotTime } from './freeSlots'
import { newSlot, proposeHours } from './newSlots'
import { SlotCalendar } from './SlotCalendar'
import { useMonthSlots } from './useMonthSlots'

type SetTourDateProps = { open: boolean; onClose: () => void }

const useStyles = themed(theme => ({
  content: { gap: theme.space(6) },
  columns: { flexDirection: 'row', gap: theme.space(8) },
  stacked: { flexDirection: 'column', gap: theme.space(3) },
  picking: { width: 324, maxWidth: '100%', gap: theme.space(3) },
  list: { flex: 1, maxHeight: 400 },
  hours: { gap: theme.space(2) },
  hour: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: theme.space(4),
    paddingVertical: theme.space(3),
    borderWidth: 1,
    borderRadius: theme.radius.md,
    borderColor: theme.color('black12'),
  },
  pending: { borderColor: theme.color('primary.50'), backgroundColor: theme.color('primary12') },
  removed: { textDecorationLine: 'line-through' },
}))

/** Publishes the hours in which families can visit the school, for several days at once. Each opening begins anew. */
export function SetTourDate({ open, onClose }: SetTourDateProps) {
  const styles = useStyles()
  const isWide = useMdMediaQuery()
  const month = useMonthSlots()
  const [days, setDays] = useState<string[]>([])
  const [time, setTime] = useState('')
  const [pending, setPending] = useState<string[]>([])
  /** Their rows keep their places, or a second press would remove the next hour, too. */
  const [removed, setRemoved] = useState<string[]>([])
  /** Those of the last time that was picked. */
  const [added, setAdded] = useState<string[]>()
  const [isSaving, setSaving] = useState(false)
  const [addSlot] = useAddSlotMutation()
  const [deleteSlot] = useDeleteSlotMutation()

  const { slots = [] } = month
  const isRemoved = (start: string) => removed.includes(start)
  const toSave = pending.filter(start => !isRemoved(start))
  const published = [...slots.map(({ start_time }) => start_time), ...removed.filter(start => !pending.includes(start))]
  const shown = [...new Set(published)].filter(start => days.includes(start.slice(0, 10))).sort()

  /** Whoever goes on to something else needs no trace of what was removed. */
  function forgetRemoved() {
    setPending(toSave)
    setRemoved([])
  }

  function toggleDay(day: string) {
    forgetRemoved()
    setDays(days.includes(day) ? days.filter(other => other !== day) : [...days, day])
  }

  function addHours(time: string) {
    const others = slots.map(({ start_time }) => start_time).filter(start => !isRemoved(start))
    const { free, taken } = proposeHours(days, time, [...others, ...toSave])
    forgetRemoved()
    setPending([...toSave, ...free])
    if (free.length > 0) setAdded(free)
    setTime(free.length > 0 ? '' : time)
    for (const _ of taken) showResultToast('error', 'ERROR_TIME_SLOT_OVERLAPS')
  }

  function showMonth(next: string) {
    // The calendar also tells of the month on show when it comes back after a failed read.
    if (next === month.month) return
    month.showMonth(next)
    setDays([])
    setTime('')
    setPending([])
    setRemoved([])
  }

  const remove = (start: string) => setRemoved(others => [...others, start])

  async function deletePublished(start: string) {
    const slot = slots.find(({ start_time }) => start_time === start)
    if (slot && isDone(await deleteSlot({ slotId: slot._id }))) remove(start)
  }

  /** One after the other. What is refused stays for the next press, which sends nothing else. */
  async function save() {
    let outcome: WriteOutcome = {}
    setSaving(true)
    for (const start of toSave) {
      const answer = await addSlot({ body: { slot: newSlot(start) } })
      if (isDone(answer)) setPending(left => left.filter(other => other !== start))
      else outcome = answer
    }
    setSaving(false)
    if (isDone(outcome)) showResultToast('success', 'SUCCESS_TOUR_DATES_UPDATED')
    return outcome
  }

  const isFree = (start: string) => slots.some(slot => slot.start_time === start && slot.available)
  const hours = [
    ...shown.map(start => ({
      start,
      isRemoved: isRemoved(start),
      onRemove: isRemoved(start) || isFree(start) ? () => deletePublished(start) : undefined,
    })),
    ...pending.map(start => ({
      start,
      isPending: true,
      isRemoved: isRemoved(start),
      onRemove: isSaving ? undefined : () => remove(start),
    })),
  ]
  const list =
    hours.length > 0 ? (
      <HourList hours={hours} added={added} />
    ) : (
      // Hours that are still on their way may be there all the same.
      month.slots && <EmptyState msg="HINT_NO_TIME_SLOT" noFlex />
    )

  return (
    <LuModal
      isOpen={open}
      onClose={onClose}
      headingText="LABEL_SET_TOUR"
      primaryBtnText="BTN_SAVE"
      secondaryBtnText="BTN_CLOSE"
      btnAlignment="space-between"
      size="xl"
      minH="85%"
      submitDisabled={toSave.length === 0}
      onSubmit={save}
    >
      <View style={styles.content}>
        <UIText text="HINT_SET_TOUR" weight="semiBold" color="black60" />
        <View style={[styles.columns, !isWide && styles.stacked]}>
          <View style={styles.picking}>
            <SlotCalendar
              month={{ ...month, showMonth }}
              hasAllDays
              selectedDates={days}
              onSelectDate={date => toggleDay(DateUtils.serializeDate(date))}
            />
            <LuTimePicker value={time} onChange={addHours} disabled={isSaving} />
          </View>
          {/* Below the calendar the dialog scrolls as a whole. */}
          {isWide ? <OverlayBody style={styles.list}>{list}</OverlayBody> : list}
        </View>
      </View>
    </LuModal>
  )
}

type HourProps = {
  start: string
  /** Not published yet. */
  isPending?: boolean
  isRemoved: boolean
  /** Missing for an hour in which a family comes. */
  onRemove?: () => unknown
}

/** The hours of the chosen days, with the new ones at the end, where they come into view. */
function HourList({ hours, added }: { hours: HourProps[]; added?: string[] }) {
  return (
    <View ref={useRevealed(added)} style={useStyles().hours}>
      {hours.map(hour => (
        <Hour key={`${hour.start} ${hour.isPending}`} {...hour} />
      ))}
    </View>
  )
}

function Hour({ start, isPending, isRemoved, onRemove }: HourProps) {
  const styles = useStyles()
  const [time, day] = [slotTime({ start_time: start }), DateUtils.formatDate(start)]
  return (
    <View style={[styles.hour, isPending && styles.pending]}>
      <View>
        <UIText weight="semiBold" color={isRemoved ? 'black38' : 'black87'} style={isRemoved && styles.removed}>
          {time}
        </UIText>
        <UIText size={12} color={isRemoved ? 'black38' : 'black60'}>
          {day}
        </UIText>
      </View>
      {onRemove && (
        <LuTouchableOpacity
          {...disabledInPlace(isRemoved)}
          aria-label={`${translate('LABEL_REMOVE')} ${time}, ${day}`}
          onPress={isRemoved ? undefined : onRemove}
        >
          <LuIcon name={trash} color={isRemoved ? 'black12' : 'error.500'} />
        </LuTouchableOpacity>
      )}
    </View>
  )
}
