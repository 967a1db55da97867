import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { AttendanceSvg } from '@/illustrations/AttendanceSvg'
import { GeneralSvg } from '@/illustrations/GeneralSvg'
import { HealthSvg } from '@/illustrations/HealthSvg'
import { MealsSvg } from '@/illustrations/MealsSvg'
import { SectionCards } from '@/shell/pages/SectionCards'

const general = {
  path: 'general',
  Picture: GeneralSvg,
  title: 'LABEL_BASIC_INFORMATION',
  hint: 'HINT_MANAGE_INFORMATION',
}
const health = { path: 'health', Picture: HealthSvg, title: 'LABEL_HEALTH', hint: 'HINT_HEALTH' }
const meals = { path: 'meals', Picture: MealsSvg, title: 'LABEL_MEALS', hint: 'HINT_MEAL' }
const attendance = {
  path: 'attendance',
  Picture: AttendanceSvg,
  title: 'LABEL_ATTENDANCE',
  hint: 'HINT_ATTENDANCE',
}

type ChildSectionsProps = { childId: string; parentId?: string; isParent: boolean }

/** The pages about a child. Who only collects it doesn't see its health and meals. */
export function ChildSections({ childId, parentId = '', isParent }: ChildSectionsProps) {
  const sections = [general, ...ArrayUtils.returnIf(isParent, health, meals), attendance]
  return (
    <SectionCards
      sections={sections.map(({ path, ...card }) => ({
        ...card,
        href: `/my-child/${childId}/${path}?parentId=${parentId}`,
      }))}
    />
  )
}
