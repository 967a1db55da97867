import { useState } from 'react'
import { dayjs } from './dates'

/** From when a change of a child's meals can take effect: the Monday three weeks after that of the current week. */
export const findMealMinDate = () => dayjs().startOf('week').add(3, 'week')

/** That date as it was when the screen opened. */
export function useMealMinDate() {
  const [minDate] = useState(findMealMinDate)
  return { minDate }
}
