import type { ChosenOption } from '../api/carePlans'

const nothing: ChosenOption = { option_id: '', selected_days: [] }

/** Whether two choices for one part of a care plan come to the same; the order of the days doesn't matter. */
export const isSameChoice = (one = nothing, other = nothing) =>
  one.option_id === other.option_id && `${[...one.selected_days].sort()}` === `${[...other.selected_days].sort()}`
