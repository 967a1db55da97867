import { useEffect } from 'react'
import { useForm } from 'react-final-form'
import type { ExtraCareRequest } from '@/core/api/extraCare'
import { useAvailExtraDayMutation, useUpdateExtraDayRequestMutation } from '@/core/api/extraDays'
import { CareSlide } from '@/features/billing-store/parts/CareSlide'
import type { CareValues } from '@/features/billing-store/parts/careForm'
import { ExtraDayDatePicker } from './ExtraDayDatePicker'
import { movedDay } from './extraDayRules'

type AddExtraDaySlideProps = {
  onClose: () => void
  /** The request that moves to another day; new days without it. */
  activeExtraCareRequest?: ExtraCareRequest
}

/** The office adds extra days for a family that phones, or moves one of them. The family pays them as bills. */
export function AddExtraDaySlide({ onClose, activeExtraCareRequest: request }: AddExtraDaySlideProps) {
  const [avail] = useAvailExtraDayMutation()
  const [update] = useUpdateExtraDayRequestMutation()

  function send({ child_id = '', date_time_slots = [], total_cost }: CareValues) {
    if (request) return update({ requestId: request.ref_id, body: movedDay(date_time_slots[0]!) })
    return avail({ body: { extra_days: { child_id, date_time_slots, total_cost } } })
  }

  return (
    <CareSlide
      title="LABEL_ADD_EXTRA_DAY"
      pickHeading="LABEL_PICK_YOUR_DESIRED_DAY_EXTRA_DAY"
      pickHint="HINT_PICK_A_DATE_EXTRA_DAY"
      picker={<Days editDate={request?.date} />}
      request={request}
      onSave={send}
      onClose={onClose}
    />
  )
}

/** Whoever goes back to the child chooses its days anew. */
function Days({ editDate }: { editDate?: string }) {
  const form = useForm<CareValues>()
  useEffect(() => () => form.change('date_time_slots', []), [form])
  return <ExtraDayDatePicker editDate={editDate} />
}
