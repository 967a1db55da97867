import userStar from 'lucide/dist/esm/icons/user-star.mjs'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { Applicant, Lead } from '@/core/api/leads'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { LuSlider } from '@/ui/overlays/LuSlider'
import { OverlayBody } from '@/ui/overlays/OverlayBody'
import { OverlayHeader } from '@/ui/overlays/OverlayHeader'
import { inTurn } from '@/ui/overlays/turns'
import { PhoneLine } from '@/ui/people/PhoneLine'
import { UIProfileCard } from '@/ui/people/UIProfileCard'
import { themed } from '@/ui/theme/theme'
import { ApplicantState, type ChangeLeadState } from './ApplicantState'
import { LeadStudentInfoCard } from './LeadStudentInfoCard'
import { PaidAmount } from './PaidAmount'

type LeadDetailsSlideProps = {
  isOpen: boolean
  onClose: () => void
  handleStateChangeForLead: ChangeLeadState
  /** Shown as it was when somebody opened it. */
  lead: Lead
}

const useStyles = themed(theme => ({
  mark: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('primary24'),
  },
  section: { gap: theme.space(3), paddingHorizontal: theme.space(6), paddingVertical: theme.space(5) },
  child: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: theme.space(5),
    paddingHorizontal: theme.space(6),
    paddingVertical: theme.space(5),
    borderBottomWidth: 1,
    borderColor: theme.color('black12'),
  },
  fact: { width: '50%', gap: theme.space(1), paddingRight: theme.space(4) },
  band: { height: 16, backgroundColor: theme.color('black04') },
}))

/** A family that asks for places: each of its children, its parents, and what was noted at its visit. */
export function LeadDetailsSlide({ isOpen, onClose, handleStateChangeForLead, lead }: LeadDetailsSlideProps) {
  const styles = useStyles()
  return (
    <LuSlider isOpen={isOpen} onClose={onClose} style={{ width: 720 }}>
      <OverlayHeader
        title="LABEL_LEAD_DETAILS"
        start={
          <View style={styles.mark}>
            <LuIcon name={userStar} size={14} color="primary.500" />
          </View>
        }
        onClose={onClose}
        closeTestID="LeadtDetailsClose"
      />
      <OverlayBody style={{ flex: 1 }}>
        {lead.students.map(student => (
          <Child
            key={student._id}
            lead={lead}
            student={student}
            onChangeState={inTurn((...change) => {
              handleStateChangeForLead(...change)
              onClose()
            })}
          />
        ))}
        <View style={styles.section}>
          <Caption>LABEL_PARENTS</Caption>
          {lead.parents.map(({ name, email = '', avatar }) => (
            <UIProfileCard key={email} id={email} name={name} email={email} profile={avatar?.url} width="60%" />
          ))}
        </View>
        <View style={styles.band} />
        <View style={styles.section}>
          <Caption>LABEL_NOTES</Caption>
          <UIText>{lead.tour_completion_notes || translate('LABEL_NO_NOTES')}</UIText>
        </View>
      </OverlayBody>
    </LuSlider>
  )
}

const Caption = ({ children }: { children: string }) => (
  <UIText size={12} color="black60">
    {translate(children).toUpperCase()}
  </UIText>
)

type ChildProps = { lead: Lead; student: Applicant; onChangeState: ChangeLeadState }

function Child({ lead, student, onChangeState }: ChildProps) {
  const styles = useStyles()
  const payer = lead.parents.find(({ primary }) => primary)
  return (
    <View style={styles.child}>
      <Fact title="LABEL_STUDENTS">
        <UIText>{student.name}</UIText>
      </Fact>
      <Fact title="LABEL_AGE_GROUP">
        <LeadStudentInfoCard student={student} />
      </Fact>
      <Fact title="LABEL_CREATED_DATE">
        <UIText>{DateUtils.formatDate(new Date(lead.created_at))}</UIText>
        <UIText size={12} color="black60">
          {DateUtils.formatTime(DateUtils.toTimeFormat(lead.created_at))}
        </UIText>
      </Fact>
      <Fact title="LABEL_STATUS">
        <ApplicantState lead={lead} student={student} onChange={onChangeState} />
      </Fact>
      <Fact title="LABEL_AMOUNT">
        <PaidAmount lead={lead} student={student} />
      </Fact>
      <Fact title="LABEL_PHONE_NUMBER">
        <PhoneLine name={payer?.name ?? ''} phone={payer?.phone} />
      </Fact>
    </View>
  )
}

const Fact = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={useStyles().fact}>
    <Caption>{title}</Caption>
    {children}
  </View>
)
