import { useLocalSearchParams } from 'expo-router'
import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import clock from 'lucide/dist/esm/icons/clock.mjs'
import school from 'lucide/dist/esm/icons/school.mjs'
import { useKeptState } from '@/shell/router/kept'
import { lazyPart } from '@/ui/basics/lazyPart'
import { type LuTab, LuTabs } from '@/ui/layout/LuTabs'
import { StudentLeaveManagement } from './StudentLeaveManagement'
import { StudentSignIn } from './StudentSignIn'

const Schedule = lazyPart(() => import('@/features/plans-meals/schedule/Schedule').then(module => module.Schedule))

const tabs: LuTab[] = [
  { key: 'studentSignIn', title: 'BTN_STUDENT_SIGN_IN', iconName: school, component: StudentSignIn },
  { key: 'leaveManagement', title: 'BTN_LEAVE_MANAGEMENT', iconName: calendar, component: StudentLeaveManagement },
  { key: 'schedule', title: 'BTN_SCHEDULE', iconName: clock, component: Schedule },
]

/** The views of a child's attendance. The address may name the one to open. */
export function ChildAttendanceTab() {
  const { tab } = useLocalSearchParams<{ tab?: string }>()
  // A link to another tab opens it also while this page is open.
  return <Tabs key={tab} first={tab} />
}

function Tabs({ first }: { first?: string }) {
  const [open, setOpen] = useKeptState(`tab ${first ?? ''}`, first)
  return <LuTabs tabs={tabs} activeTabKey={open} onChangeTabIndex={i => setOpen(tabs[i]!.key)} />
}
