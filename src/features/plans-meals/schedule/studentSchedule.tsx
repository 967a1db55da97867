/*
 * Keeps a care plan in the making in a reducer and shares it through a context. Components below
 * the provider read the plan and dispatch actions with useStudentSchedule, and the reducer clears
 * whatever no longer fits a new choice.
 */
import { createContext, type Dispatch, type ReactNode, use, useMemo, useReducer } from 'react'
import type { ChosenOption, PreferredPlans } from '@/core/api/carePlans'
import { withChoice } from '@/ui/plans/planOptions'

type ScheduleAction =
  | { type: 'updatePlan'; value: PreferredPlans }
  | { type: 'updateMornings' | 'updateAfternoons' | 'updateEarlyBirds' | 'updateEvenings'; value: ChosenOption }
  | { type: 'updateSpecialDays'; value: PreferredPlans['special_days'] }
  | { type: 'reset' }

/**
 * Both the starting state and the result of a reset, so it must never be changed in place.
 */
export const nothing: PreferredPlans = { mornings: { option_id: '', selected_days: [] } }

/** Whatever hangs on a part goes with it: all on the mornings, the evenings on the afternoons. */
export function studentScheduleReducer(plan: PreferredPlans, action: ScheduleAction): PreferredPlans {
  switch (action.type) {
    // Replaces the plan as a whole, so a caller who wants to keep parts must merge them in first.
    case 'updatePlan':
      return action.value
    case 'updateMornings':
      return {
        ...plan,
        mornings: action.value,
        afternoons: undefined,
        special_days: undefined,
        extended_care: undefined,
      }
    case 'updateAfternoons':
      return withChoice(plan, 'afternoons', action.value)
    case 'updateEarlyBirds':
      return withChoice(plan, 'early_birds', action.value)
    case 'updateEvenings':
      return withChoice(plan, 'evenings', action.value)
    // An undefined value is allowed and takes the special days out.
    case 'updateSpecialDays':
      return { ...plan, special_days: action.value }
    case 'reset':
      return nothing
    // The action types leave no case for this; it catches an action that slipped past the type
    // check.
    default:
      throw new Error('Unhandled action type for StudentScheduleContext')
  }
}

const StudentScheduleContext = createContext<{ state: PreferredPlans; dispatch: Dispatch<ScheduleAction> } | undefined>(
  undefined,
)

/** Holds the care plan that is being put together within. */
export function StudentScheduleProvider({ children }: { children: ReactNode }) {
  const [state, dispatch] = useReducer(studentScheduleReducer, nothing)
  // dispatch stays the same for the life of the reducer, so the state alone decides when readers
  // are drawn again.
  const schedule = useMemo(() => ({ state, dispatch }), [state])
  return <StudentScheduleContext value={schedule}>{children}</StudentScheduleContext>
}

/**
 * The context defaults to undefined, so use outside the provider fails at once instead of losing
 * choices silently.
 */
export function useStudentSchedule() {
  const schedule = use(StudentScheduleContext)
  if (!schedule) throw new Error('useStudentSchedule must be used within a StudentScheduleProvider')
  return schedule
}
