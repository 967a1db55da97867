import person from 'lucide/dist/esm/icons/user-round.mjs'
import { View } from 'react-native'
import type { LeadChild } from '@/core/api/leads'
import { useAppSelector } from '@/core/store/createStore'
import { leadFormSelectors } from '@/core/store/leadFormSlice'
import { DateUtils } from '@/core/utils/DateUtils'
import { fullName } from '@/core/utils/fullName'
import { StudentUtils } from '@/core/utils/StudentUtils'
import { BabyFaceSvg } from '@/illustrations/BabyFaceSvg'
import { UIText } from '@/ui/basics/UIText'
import { InformationRows } from '@/ui/layout/InformationRows'
import { LuAccordion } from '@/ui/layout/LuAccordion'
import { DetailNote } from '@/ui/notes/DetailNote'
import { themed } from '@/ui/theme/theme'
import { ChildPlanReview } from './ChildPlanReview'
import { ReviewAccordion } from './ReviewAccordion'
import { ReviewHead } from './ReviewHead'

const genders: Record<string, { label: string; emoji: string }> = {
  male: { label: 'Boy', emoji: '👦' },
  female: { label: 'Girl', emoji: '👧' },
  unborn: { label: 'Unborn', emoji: '❔' },
}

const useStyles = themed(theme => ({
  gender: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2) },
  bubble: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('lightPink'),
  },
  concerns: { gap: theme.space(2) },
}))

/** "NIDO (3 to 18 months)" */
function stageAtStart({ dob, start_date }: LeadChild['basic_profile']) {
  const found = StudentUtils.getChildStage(dob, start_date)
  return found && `${found.stage.toUpperCase()} (${found.range})`
}

const longDate = (date: string) => (date ? DateUtils.formatLongDate(date) : '-')

/** The children that are to be enrolled. */
export function ChildrenReviewPanel() {
  const styles = useStyles()
  const children = useAppSelector(leadFormSelectors.selectStudents)
  return (
    <>
      <DetailNote description="HINT_MULTIPLE_CHILD_DISCOUNT" />
      <ReviewHead title="LABEL_CHILDREN_INFORMATION" Picture={BabyFaceSvg} />
      <View>
        {children.map((child, i) => {
          const { basic_profile: profile, health_profiles } = child
          return (
            <ReviewAccordion
              key={child.creation_id ?? child._id ?? i}
              title={fullName(profile)}
              description={stageAtStart(profile)}
              iconName={person}
            >
              <LuAccordion title="GENERAL INFORMATION" initiallyOpen testID="generalInfo" borderColor="black12">
                <InformationRows
                  rows={[
                    { title: 'LABEL_GENDER', value: <Gender gender={profile.gender} /> },
                    { title: 'LABEL_DOB', value: longDate(profile.dob) },
                    { title: 'LABEL_DESIRED_STARTING_DATE', value: longDate(profile.start_date) },
                  ]}
                />
              </LuAccordion>
              {health_profiles.length > 0 && (
                <LuAccordion title="HEALTH CONCERN" initiallyOpen borderColor="black12">
                  <View style={styles.concerns}>
                    {health_profiles.map(({ name }) => (
                      <LuAccordion key={name} title={name} borderColor="black12" />
                    ))}
                  </View>
                </LuAccordion>
              )}
              <ChildPlanReview student={child} />
            </ReviewAccordion>
          )
        })}
      </View>
    </>
  )
}

function Gender({ gender }: { gender: string }) {
  const styles = useStyles()
  const found = genders[gender]
  if (!found) return <UIText>-</UIText>
  return (
    <View style={styles.gender}>
      <View style={styles.bubble}>
        <UIText aria-hidden>{found.emoji}</UIText>
      </View>
      <UIText>{found.label}</UIText>
    </View>
  )
}
