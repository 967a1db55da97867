import { useRef, useState } from 'react'
import { View } from 'react-native'
import type { ExtraCareRequest } from '@/core/api/extraCare'
import { useAvailExtraDayMutation, useUpdateExtraDayRequestMutation } from '@/core/api/extraDays'
import { type CareValues, enteredCare } from '@/features/billing-store/parts/careForm'
import { StoreHint } from '@/features/billing-store/parts/StoreHint'
import { LuModal } from '@/ui/overlays/LuModal'
import { useShownFailure } from '@/ui/overlays/useShownFailure'
import { ExtraDayDatePicker } from './ExtraDayDatePicker'
import { movedDay } from './extraDayRules'

type AvailAnExtraDaySliderProps = {
  onClose: () => void
  /** The request that moves to another day; new days without it. */
  request?: ExtraCareRequest
  /** Told what the new days cost in CHF, and what they are paid by, if the school’s answer has arrived. */
  onAvailed?: (cost: number, paidBy?: string) => void
}

/** A family asks for days beyond its plan, or moves one of them. */
export function AvailAnExtraDaySlider({ onClose, request, onAvailed }: AvailAnExtraDaySliderProps) {
  const [avail] = useAvailExtraDayMutation()
  const [update] = useUpdateExtraDayRequestMutation()
  const { failure, watch } = useShownFailure()
  const paidBy = useRef<string>(undefined)
  const [entered] = useState(() => enteredCare(request?.date))

  async function send({ child_id = '', date_time_slots = [], total_cost }: CareValues) {
    if (request) return watch(update({ requestId: request.ref_id, body: movedDay(date_time_slots[0]!) }))
    const outcome = await watch(avail({ body: { extra_days: { child_id, date_time_slots, total_cost } } }))
    paidBy.current = outcome.data?.done
    return outcome
  }

  return (
    <LuModal<CareValues>
      isOpen
      onClose={onClose}
      headingText="LABEL_AVAIL_AN_EXTRA_DAY"
      showCloseButton
      primaryBtnText={request ? 'BTN_UPDATE' : 'BTN_REGISTER'}
      secondaryBtnText="BTN_CANCEL"
      initialValues={request && { child_id: request.child_details._id, date_time_slots: [] }}
      keptAs={`extra day ${request?._id ?? ''}`}
      entered={entered}
      onSubmit={send}
      onSaved={({ total_cost = 0 }) => {
        onClose()
        onAvailed?.(total_cost, paidBy.current)
      }}
      notice={failure}
    >
      <View style={{ gap: 16 }}>
        <StoreHint text="HINT_AVAIL_AN_EXTRA_DAY" />
        <ExtraDayDatePicker editDate={request?.date} />
      </View>
    </LuModal>
  )
}
