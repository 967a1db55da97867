/*
 * Switches between a child's week and its plan, and does the loading for both. The address holds
 * the child and the view, so pressing a button only changes the address and the new parameter
 * selects the component. Both views receive the same two answers and show their own loaders while
 * these are absent.
 */
import { useLocalSearchParams, useRouter } from 'expo-router'
import { RefreshControl, ScrollView, View } from 'react-native'
import { readCareAnew, useStudentPlanQuery } from '@/core/api/carePlans'
import { useStudentQuery } from '@/core/api/children'
import { readOnReturn } from '@/core/api/lists'
import { useAppDispatch } from '@/core/store/createStore'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { UIButtonGroup } from '@/ui/basics/UIButtonGroup'
import { themed } from '@/ui/theme/theme'
import { MyPlanBreakdown } from './MyPlanBreakdown'
import { SchedulePlanList } from './SchedulePlanList'

const useStyles = themed(theme => ({
  // Wider, a price would stand far from what it is for.
  page: { flexGrow: 1, gap: theme.space(3), width: '100%', maxWidth: 800, padding: theme.space(4) },
  view: {
    flexGrow: 1,
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
    overflow: 'hidden',
  },
}))

/** A child's week of care, and the plan behind it. The address names the child and the view. */
export function Schedule() {
  const { childId, subTab } = useLocalSearchParams<{ childId: string; subTab?: string }>()
  const router = useRouter()
  const styles = useStyles()
  // Both reads belong to the child in the address, and the spinner for pulling down turns while
  // either of them is under way.
  const child = useStudentQuery({ childId }, readOnReturn)
  const plan = useStudentPlanQuery(childId, readOnReturn)
  const dispatch = useAppDispatch()
  // One action renews the care data instead of a refetch for each query; the spinner follows the
  // queries, not this call.
  const refetch = () => void dispatch(readCareAnew())
  // Anything but 'plan', including no subTab at all, leads to the week.
  const isPlan = subTab === 'plan'
  const PlanView = isPlan ? MyPlanBreakdown : SchedulePlanList

  const toggleView = (view: 'schedule' | 'plan') => router.setParams({ subTab: view })
  // Uses currentData, which is empty after a change of child until that child's answer arrives,
  // whereas data would still hold the previous child's. A failed refresh with an answer at hand
  // does not count as missing.
  const isMissing = (read: { currentData?: unknown; isError: boolean }) => !read.currentData && read.isError

  // The key remounts the view for another child, so an open slide or a chosen tab does not carry
  // over. A button is pressed when both sides agree: in the week isPlan is false, and for
  // 'schedule' the comparison is false as well, which gives true.
  return (
    <ScrollView
      refreshControl={<RefreshControl refreshing={child.isFetching || plan.isFetching} onRefresh={refetch} />}
      contentContainerStyle={styles.page}
    >
      <UIButtonGroup
        items={[
          { title: 'BTN_VIEW_SCHEDULE', testID: 'viewScheduleBtn', view: 'schedule' as const },
          { title: 'BTN_MY_PLAN', testID: 'myPlanBtn', view: 'plan' as const },
        ].map(({ view, ...button }) => ({
          ...button,
          variant: isPlan === (view === 'plan') ? 'solid' : 'outline',
          'aria-pressed': isPlan === (view === 'plan'),
          onPress: () => toggleView(view),
        }))}
      />
      <View style={styles.view}>
        {isMissing(child) || isMissing(plan) ? (
          <MissingAnswers reads={[child, plan]} />
        ) : (
          <PlanView key={childId} student={child.currentData} studentPlans={plan.currentData} />
        )}
      </View>
    </ScrollView>
  )
}
