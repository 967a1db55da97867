import attendance from 'lucide/dist/esm/icons/book-user.mjs'
import health from 'lucide/dist/esm/icons/heart-pulse.mjs'
import general from 'lucide/dist/esm/icons/id-card.mjs'
import type { Student } from '@/core/api/children'
import { HealthInfo } from '@/features/children/health/HealthInfo'
import { useKeptState } from '@/shell/router/kept'
import { lazyPart } from '@/ui/basics/lazyPart'
import { LuTabs } from '@/ui/layout/LuTabs'
import { ChildProfileHeader } from './ChildProfileHeader'
import { ChildProfileWeb } from './ChildProfileWeb'

const ProfileAttendance = lazyPart(() =>
  import('@/features/attendance/student/ProfileAttendance').then(module => module.ProfileAttendance),
)

const keys = ['general', 'health', 'attendance']

/** In a browser the office has a child's health and attendance at hand, too, and can do something about the child. */
export function StudentProfile({ child }: { child: Student }) {
  const [open, setOpen] = useKeptState('tab', keys[0])
  return (
    <>
      <ChildProfileHeader child={child} />
      <LuTabs
        activeTabKey={open}
        onChangeTabIndex={i => setOpen(keys[i])}
        tabs={[
          { key: 'general', title: 'BTN_GENERAL', iconName: general, component: ChildProfileWeb, props: { child } },
          {
            key: 'health',
            title: 'BTN_HEALTH',
            iconName: health,
            component: HealthInfo,
            props: { healthProfiles: child.health_profiles },
          },
          {
            key: 'attendance',
            title: 'BTN_ATTENDANCE',
            iconName: attendance,
            component: ProfileAttendance,
          },
        ]}
      />
    </>
  )
}
