import type { Suppliant, Tour, TourRequest } from '@/core/api/tours'
import type { StudentStage } from '@/core/enums/students'
import { isCalledOff } from '@/core/enums/tours'
import type { ChosenHour } from './SlotChoice'

/** What a family fills in for its visit. */
export type TourForm = {
  suppliant: Required<Suppliant>
  email: string
  /** One for each child, and nothing until its age is chosen. */
  stages: (StudentStage | '')[]
  hour: ChosenHour
}

const callingCode = '+41'

/** What the form begins with: a child whose age is to be chosen, or what the school knows of a visit that moves. */
export function startTour(tour?: Tour): TourForm {
  const { email = '', stages, suppliant, slot_id, start_time, state } = tour ?? {}
  const { first_name = '', last_name = '', phone } = suppliant ?? {}
  return {
    suppliant: { first_name, last_name, phone: phone || callingCode },
    email,
    stages: stages ?? [''],
    // Whoever comes after all chooses anew: the old hour may have gone to others.
    hour: slot_id && start_time && !isCalledOff(state) ? { slot: { _id: slot_id, start_time } } : {},
  }
}

/** What the school is sent. The slot alone tells the time. */
export const toRequest = ({ hour, ...family }: TourForm) => ({ ...family, slot_id: hour.slot?._id }) as TourRequest
