import users from 'lucide/dist/esm/icons/users.mjs'
import { type Ref, useImperativeHandle, useState } from 'react'
import { type ImageSourcePropType, View } from 'react-native'
import holiday from '@/assets/images/holiday.svg'
import noSignIn from '@/assets/images/no-sign-in.svg'
import sick from '@/assets/images/sick.svg'
import { useAbsenceStatsQuery, useSignedInStatsQuery, useStudentCumulativeStatsQuery } from '@/core/api/attendance'
import { readOnReturn } from '@/core/api/lists'
import { useManifestQuery } from '@/core/api/tenant'
import type { StudentStage } from '@/core/enums/students'
import { nameValue } from '@/core/texts/nameValue'
import { translate } from '@/core/texts/translate'
import { schoolTitle } from '@/shell/pages/schoolTitle'
import { UIImage } from '@/ui/basics/UIImage'
import { Figure, FigureButton, FigureCard, FigureRow } from '@/ui/layout/FigureCard'
import { useStages } from '@/ui/lists/stages'
import { useAskAnew } from '@/ui/lists/useAskAnew'
import { AcronymLogo } from '@/ui/people/AcronymLogo'
import { useResponsiveValue } from '@/ui/theme/responsive'
import { themed, useTheme } from '@/ui/theme/theme'
import { ChildrenRing, shadeOf } from './ChildrenRing'
import { dayTitle, shareChildren } from './overviewRules'
import { StudentAbsentSlider } from './StudentAbsentSlider'
import { StudentOverallSlider } from './StudentOverallSlider'
import { type PresentPart, StudentsPresentSlider } from './StudentsPresentSlider'

type AttendanceOverviewProps = {
  /** "YYYY-MM-DD" */
  activeDate: string
  isFuture: boolean
  /** The list shows a whole week. Only of one to come the figures are the week's, too. */
  isWeek: boolean
  /** How many children are expected on a day to come. */
  totalAbsentStudents?: number
  ref?: Ref<{ refetchStats: () => void }>
}

type OpenPanel = { name: 'absent' | 'overall' } | { name: 'present'; part: PresentPart }

const useStyles = themed(theme => ({
  wrap: { flexDirection: 'row', flexWrap: 'wrap' },
  part: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2), width: '50%', height: 28 },
  inset: { paddingHorizontal: theme.space(1) },
  overall: { flexDirection: 'row', alignItems: 'center', gap: theme.space(3), paddingHorizontal: theme.space(1) },
  legend: { flex: 1 },
  // Keeps the colour of its slice where the device chooses the others.
  dot: { width: 16, height: 16, borderRadius: theme.radius.full, ...({ forcedColorAdjust: 'none' } as object) },
}))

/** The day of the school in figures. Each leads to the children behind it. */
export function AttendanceOverview({
  activeDate,
  isFuture,
  isWeek,
  totalAbsentStudents,
  ref,
}: AttendanceOverviewProps) {
  const theme = useTheme()
  const styles = useStyles()
  const ringSize = useResponsiveValue({ base: 80, lg: 64, xl: 80 })
  const [panel, setPanel] = useState<OpenPanel>()
  const { data: manifest } = useManifestQuery()
  const reading = { skip: isFuture, ...readOnReturn }
  const signedInStats = useSignedInStatsQuery({ date: activeDate }, reading)
  const absenceStats = useAbsenceStatsQuery({ date: activeDate }, reading)
  const overallStats = useStudentCumulativeStatsQuery(undefined, readOnReturn)

  const refetchStats = useAskAnew(overallStats, absenceStats, signedInStats)
  useImperativeHandle(ref, () => ({ refetchStats }))

  const stages = useStages().map(({ name }) => name.toLowerCase() as StudentStage)
  const { currentData: signedIn } = signedInStats
  const { currentData: absent } = absenceStats
  const { data: overall } = overallStats
  const shares = shareChildren(stages, overall)
  const hasWeek = isFuture && isWeek
  const absentToday = isFuture ? totalAbsentStudents : absent?.total

  return (
    <FigureRow>
      <FigureCard
        icon={users}
        share={31}
        title={dayTitle(
          activeDate,
          { today: 'LABEL_STD_SIGNED_IN', other: 'Students signed in for' },
          signedIn?.total ?? '-',
          hasWeek,
        )}
      >
        <View style={styles.wrap}>
          {[...stages, 'extended' as const].map(part => (
            <FigureButton
              key={part}
              disabled={isFuture}
              onPress={() => setPanel({ name: 'present', part })}
              style={[styles.part, styles.inset]}
            >
              <AcronymLogo text={part} size={24} />
              <Figure count={signedIn && (signedIn.stages[part] ?? 0)}>{part}</Figure>
            </FigureButton>
          ))}
        </View>
      </FigureCard>

      <FigureCard
        icon={users}
        share={31}
        title={dayTitle(
          activeDate,
          { today: 'LABEL_STD_ABSENT_TODAY', other: 'LABEL_STD_ABSENT_FOR' },
          absentToday ?? '-',
          hasWeek,
        )}
      >
        <FigureButton
          disabled={isFuture}
          onPress={() => setPanel({ name: 'absent' })}
          style={[styles.wrap, styles.inset]}
        >
          <Reason picture={holiday} count={absent?.holiday} name="LABEL_HOLIDAY" />
          <Reason picture={sick} count={absent?.leave} name="LABEL_SICK_LEAVE" />
          <Reason
            picture={noSignIn}
            count={isFuture ? totalAbsentStudents : absent?.missed_sign_up}
            name="LABEL_DIDNT_SIGN_UP"
          />
        </FigureButton>
      </FigureCard>

      <FigureCard icon={users} share={34} title={`${overall?.total ?? '-'} ${schoolTitle(manifest?.name)}`}>
        <FigureButton disabled={isFuture} onPress={() => setPanel({ name: 'overall' })} style={styles.overall}>
          <ChildrenRing shares={shares} size={ringSize} />
          <View style={[styles.wrap, styles.legend]}>
            {shares.map(({ name, count }, i) => (
              <View key={name} style={styles.part}>
                <View style={[styles.dot, { backgroundColor: theme.color(shadeOf(i)) }]} />
                <Figure count={overall && count}>{nameValue(name)}</Figure>
              </View>
            ))}
          </View>
        </FigureButton>
      </FigureCard>

      {/* A panel that is open at midnight begins anew with the new day. */}
      {panel?.name === 'present' && (
        <StudentsPresentSlider
          key={activeDate}
          date={activeDate}
          part={panel.part}
          onClose={() => setPanel(undefined)}
        />
      )}
      {panel?.name === 'absent' && (
        <StudentAbsentSlider key={activeDate} date={activeDate} onClose={() => setPanel(undefined)} />
      )}
      {panel?.name === 'overall' && <StudentOverallSlider onClose={() => setPanel(undefined)} />}
    </FigureRow>
  )
}

type ReasonProps = { picture: ImageSourcePropType; count?: number; name: string }

function Reason({ picture, count, name }: ReasonProps) {
  const styles = useStyles()
  return (
    <View style={[styles.part, name === 'LABEL_DIDNT_SIGN_UP' && { width: '100%' }]}>
      <UIImage source={picture} width={26} height={26} />
      <Figure count={count} color="primary.800">{`- ${translate(name)}`}</Figure>
    </View>
  )
}
