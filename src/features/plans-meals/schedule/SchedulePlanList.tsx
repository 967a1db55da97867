/*
 * Draws a coloured strip with the child's stage above the week of its plan. The two inputs arrive
 * independently, so the strip can appear before the week and the other way round. The week is
 * built by weekRows from the mornings and the four additions, and a loader or an empty state takes
 * its place when there is no plan to draw.
 */
import { View } from 'react-native'
import type { MyPlan } from '@/core/api/carePlans'
import type { Student } from '@/core/api/children'
import type { StudentStage } from '@/core/enums/students'
import { nameValue } from '@/core/texts/nameValue'
import { StagePicture } from '@/illustrations/StagePicture'
import { EmptyState } from '@/ui/basics/EmptyState'
import { Loader } from '@/ui/basics/Loader'
import { UIText } from '@/ui/basics/UIText'
import { SchedulePlan } from '@/ui/plans/SchedulePlan'
import { weekRows } from '@/ui/plans/weekRows'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'

/**
 * Shared with MyPlanBreakdown, so that Schedule can put either view in the same place with the
 * same props.
 */
export type PlanViewProps = {
  /** Both are absent until they have arrived. */
  student?: Student
  /**
   * Two kinds of absence are kept apart: no studentPlans means still loading, while studentPlans
   * without my_plan means that the child has no plan.
   */
  studentPlans?: { my_plan?: MyPlan }
}

/**
 * The Record type demands a colour for each stage, so a new stage fails the type check until it is
 * given one here. The heading's text colour is chosen separately and turns white only for
 * 'primary'.
 */
const stripColors: Record<StudentStage, ColorToken> = {
  nido: 'lightPink',
  toddler: 'turquoiseBlue',
  primary: 'bluishPurple',
  elementary: 'blueLight',
}

const useStyles = themed(theme => ({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 57,
    paddingHorizontal: theme.space(4),
    paddingVertical: theme.space(2),
  },
  // A dark ground takes nothing from the drawing.
  picture: { borderRadius: theme.radius.full, backgroundColor: theme.color('white64') },
  week: { flexGrow: 1, minHeight: 240, padding: theme.space(4), paddingTop: theme.space(1) },
}))

/** When a child is at the school, by the days of its mornings. */
export function SchedulePlanList({ student, studentPlans }: PlanViewProps) {
  const theme = useTheme()
  const styles = useStyles()
  const stage = student?.basic_profile.stage
  const plan = studentPlans?.my_plan
  // The strip is drawn even without a stage, and its minimum height keeps the week from jumping
  // when the stage arrives. Below it exactly one of three things shows: the week, the empty state
  // or the loader.
  return (
    <>
      <View style={[styles.strip, stage && { backgroundColor: theme.color(stripColors[stage]) }]}>
        {stage && (
          <>
            <UIText heading={2} size={16} weight="semiBold" color={stage === 'primary' ? 'white' : 'black87'}>
              {nameValue(`${stage} plan`)}
            </UIText>
            <View role="img" aria-label="student-image" style={styles.picture}>
              <StagePicture stage={stage} />
            </View>
          </>
        )}
      </View>
      <View style={styles.week}>
        {plan && (
          <SchedulePlan
            selectedDays={weekRows(plan.mornings, [
              plan.afternoons,
              plan.special_days,
              plan.early_birds,
              plan.evenings,
            ])}
          />
        )}
        {studentPlans && !plan && <EmptyState msg="There is no care plan yet" />}
        {!studentPlans && <Loader />}
      </View>
    </>
  )
}
