import { useState } from 'react'
import { View } from 'react-native'
import { useUpdateTourMutation } from '@/core/api/tours'
import { UIText } from '@/ui/basics/UIText'
import { LuModal } from '@/ui/overlays/LuModal'
import { proposal } from './freeSlots'
import { type ChosenHour, SlotChoice } from './SlotChoice'
import { useHasGone } from './useMonthSlots'

type TourRequestModalProps = {
  /** The tour's `ref_id`. */
  tourId: string
  /** When the family would come so far. */
  startTime: string
  /** Tells whether nobody else has answered meanwhile. */
  isSeen: () => Promise<boolean>
  /** Told whether the tour has moved. */
  onClose: (isMoved?: boolean) => void
}

/** The office proposes another hour to a family. It is drawn only while somebody does, and begins anew each time. */
export function TourRequestModal({ tourId, startTime, isSeen, onClose }: TourRequestModalProps) {
  const [hour, setHour] = useState<ChosenHour>({})
  const [updateTour] = useUpdateTourMutation()
  const hasGone = useHasGone()

  async function propose() {
    const { day, slot } = hour
    if (!slot || !(await isSeen())) return undefined
    const outcome = await updateTour({ tourId, body: { tour: proposal(slot, startTime) } })
    if (await hasGone(outcome, slot)) setHour({ day })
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
      submitDisabled={!hour.slot}
      hasChoices={hour.day !== undefined}
      onSubmit={propose}
    >
      <View style={{ gap: 24 }}>
        <UIText text="HINT_REQUEST_TOUR" weight="semiBold" color="black60" />
        <SlotChoice value={hour} onChange={setHour} />
      </View>
    </LuModal>
  )
}
