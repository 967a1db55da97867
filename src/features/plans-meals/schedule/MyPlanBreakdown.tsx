import { Loader } from '@/ui/basics/Loader'
import type { PlanViewProps } from './SchedulePlanList'

export function MyPlanBreakdown(_: PlanViewProps) {
  return <Loader />
}
