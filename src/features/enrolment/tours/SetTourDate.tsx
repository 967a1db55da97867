import trash from 'lucide/dist/esm/icons/trash.mjs'
import { useState } from 'react'
import { View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { disabledInPlace } from '@/ui/basics/disabledInPlace'
import { EmptyState } from '@/ui/basics/EmptyState'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { LuTimePicker } from '@/ui/dates/LuTimePicker'
import { useEntriesOnOverlay } from '@/ui/entries/entries'
import { DiscardQuestion } from '@/ui/overlays/DiscardQuestion'
import { LuModal } from '@/ui/overlays/LuModal'
import { OverlayBody } from '@/ui/overlays/OverlayBody'
import { useRevealed } from '@/ui/overlays/useRevealed'
import { useMdMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { slotTime } from './freeSlots'
import { SlotCalendar } from './SlotCalendar'
import { useMonthSlots } from './useMonthSlots'
import { type Hour, useNewHours } from './useNewHours'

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
  new: { borderColor: theme.color('primary.50'), backgroundColor: theme.color('primary12') },
  removed: { textDecorationLine: 'line-through' },
}))

/** Publishes the hours in which families can visit the school, for several days at once. Each opening begins anew. */
export function SetTourDate({ open, onClose }: SetTourDateProps) {
  const styles = useStyles()
  const isWide = useMdMediaQuery()
  const month = useMonthSlots()
  const { days, time, hours, ...draft } = useNewHours(month.slots)
  /** What somebody was about to do when new hours stood against it. */
  const [held, setHeld] = useState<{ question?: string; goOn: () => void }>()
  const hasUnsaved = draft.count > 0 && !draft.isSaving
  useEntriesOnOverlay(() => hasUnsaved)

  function showMonth(next: string) {
    // The calendar also tells of the month on show when it comes back after a failed read.
    if (next === month.month) return
    month.showMonth(next)
    draft.clear()
  }

  function discard() {
    setHeld(undefined)
    held?.goOn()
  }

  const list =
    hours.length > 0 ? (
      <HourList hours={hours} isSaving={draft.isSaving} />
    ) : (
      // Hours that are still on their way may be there all the same.
      month.slots && <EmptyState msg="HINT_NO_TIME_SLOT" noFlex />
    )
  return (
    <LuModal
      isOpen={open}
      onClose={() => (hasUnsaved ? setHeld({ goOn: onClose }) : onClose())}
      onSaved={onClose}
      headingText="LABEL_SET_TOUR"
      primaryBtnText="BTN_SAVE"
      secondaryBtnText="BTN_CLOSE"
      btnAlignment="space-between"
      size="xl"
      minH="85%"
      submitDisabled={draft.count === 0}
      onSubmit={draft.save}
    >
      <View style={styles.content}>
        <UIText text="HINT_SET_TOUR" weight="semiBold" color="black60" />
        <View style={[styles.columns, !isWide && styles.stacked]}>
          <View style={styles.picking}>
            <SlotCalendar
              month={{ ...month, showMonth }}
              hasAllDays
              beforeTurning={turn =>
                hasUnsaved ? setHeld({ question: 'Show another month without saving?', goOn: turn }) : turn()
              }
              selectedDates={days}
              onSelectDate={date => draft.toggleDay(DateUtils.serializeDate(date))}
            />
            <LuTimePicker value={time} onChange={draft.add} disabled={draft.isSaving} />
          </View>
          {/* Below the calendar the dialog scrolls as a whole. */}
          {isWide ? <OverlayBody style={styles.list}>{list}</OverlayBody> : list}
        </View>
      </View>
      {held && <DiscardQuestion question={held.question} onClose={() => setHeld(undefined)} onDiscard={discard} />}
    </LuModal>
  )
}

/** New hours stand at the end, where the last one comes into view. */
const HourList = ({ hours, isSaving }: { hours: Hour[]; isSaving: boolean }) => (
  <View style={useStyles().hours}>
    {hours.map(hour => (
      <HourRow
        key={`${hour.start} ${hour.isNew}`}
        hour={hour}
        isRevealed={hour.isNew && hour === hours.at(-1)}
        isSaving={isSaving}
      />
    ))}
  </View>
)

type HourRowProps = { hour: Hour; isRevealed: boolean; isSaving: boolean }

function HourRow({ hour: { start, isNew, isRemoved, remove }, isRevealed, isSaving }: HourRowProps) {
  const styles = useStyles()
  const isOff = isRemoved || isSaving
  const [time, day] = [slotTime({ start_time: start }), DateUtils.formatDate(start)]
  return (
    <View ref={useRevealed(isRevealed)} style={[styles.hour, isNew && styles.new]}>
      <View>
        <UIText weight="semiBold" color={isRemoved ? 'black38' : 'black87'} style={isRemoved && styles.removed}>
          {time}
        </UIText>
        <UIText size={12} color={isRemoved ? 'black38' : 'black60'}>
          {day}
        </UIText>
      </View>
      {remove && (
        <LuTouchableOpacity
          {...disabledInPlace(isOff)}
          aria-label={`${translate('LABEL_REMOVE')} ${time}, ${day}`}
          onPress={isOff ? undefined : remove}
        >
          <LuIcon name={trash} color={isOff ? 'black12' : 'error.500'} />
        </LuTouchableOpacity>
      )}
    </View>
  )
}
