import { useState } from 'react'
import { View } from 'react-native'
import { type TourSlot, useUpdateTourMutation } from '@/core/api/tours'
import { DateUtils } from '@/core/utils/DateUtils'
import { UIText } from '@/ui/basics/UIText'
import { LuModal } from '@/ui/overlays/LuModal'
import { useMdMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { proposal } from './freeSlots'
import { SlotCalendar } from './SlotCalendar'
import { SlotHours } from './SlotHours'
import { useHasGone, useMonthSlots, useSlotsOn } from './useMonthSlots'

type TourRequestModalProps = {
  /** The tour's `ref_id`. */
  tourId: string
  /** When the family would come so far. */
  startTime: string
  /** Told whether the tour has moved. */
  onClose: (isMoved?: boolean) => void
}

const useStyles = themed(theme => ({
  content: { gap: theme.space(6) },
  choice: { flexDirection: 'row', gap: theme.space(8) },
  stacked: { flexDirection: 'column', gap: theme.space(4) },
  hours: { flex: 1, gap: theme.space(3), maxWidth: 360 },
  stackedHours: { flexBasis: 'auto', maxWidth: '100%' },
}))

/** The office proposes another hour to a family. It is drawn only while somebody does, and begins anew each time. */
export function TourRequestModal({ tourId, startTime, onClose }: TourRequestModalProps) {
  const styles = useStyles()
  const isWide = useMdMediaQuery()
  const month = useMonthSlots()
  const [day, setDay] = useState<string>()
  const [slot, setSlot] = useState<TourSlot>()
  const [updateTour] = useUpdateTourMutation()
  const hasGone = useHasGone()
  const hours = useSlotsOn(day, slot?._id)

  async function propose() {
    if (!slot) return undefined
    const outcome = await updateTour({ tourId, body: { tour: proposal(slot, startTime) } })
    if (await hasGone(outcome, slot)) setSlot(undefined)
    return outcome
  }

  return (
    <LuModal
      isOpen
      onClose={() => onClose()}
      onSaved={() => onClose(true)}
      headingText="LABEL_RESCHEDULE_TOUR"
      primaryBtnText="BTN_PROPOSE"
      secondaryBtnText="BTN_CANCEL"
      btnAlignment="space-between"
      size="xl"
      minH="85%"
      submitDisabled={!slot}
      onSubmit={propose}
    >
      <View style={styles.content}>
        <UIText text="HINT_REQUEST_TOUR" weight="semiBold" color="black60" />
        <View style={[styles.choice, !isWide && styles.stacked]}>
          <SlotCalendar
            month={month}
            selectedDates={day ? [day] : []}
            onSelectDate={date => {
              const next = DateUtils.serializeDate(date)
              if (next === day) return
              setDay(next)
              setSlot(undefined)
            }}
          />
          <View style={[styles.hours, !isWide && styles.stackedHours]}>
            {hours.length > 0 && (
              <>
                <View>
                  <UIText weight="semiBold">Select a time slot:</UIText>
                  {/* The calendar may show another month by now. */}
                  <UIText size={12} color="black60">
                    {DateUtils.formatLongDate(day!)}
                  </UIText>
                </View>
                <SlotHours slots={hours} value={slot?._id} onChange={setSlot} />
              </>
            )}
          </View>
        </View>
      </View>
    </LuModal>
  )
}
