import { useState } from 'react'
import { View } from 'react-native'
import { isDone } from '@/core/api/isRefused'
import { type Applicant, type Lead, useUpdateLeadStateMutation } from '@/core/api/leads'
import { LeadStatus } from '@/core/enums/leads'
import { nameValue } from '@/core/texts/nameValue'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { money } from '@/core/utils/money'
import type { DialogProps } from '@/shell/frame/modalStack'
import { UIText } from '@/ui/basics/UIText'
import { LuDatePicker } from '@/ui/dates/LuDatePicker'
import { LuDialog } from '@/ui/overlays/LuDialog'
import { themed } from '@/ui/theme/theme'

/** Asks before a child is offered a place, and from which day. Its family then gets the contract. */
export default function ConfirmProcessLeadStatusModal({ modal }: DialogProps<'ConfirmProcessLeadStatusModal'>) {
  const lead = modal.getParam('lead')
  const student = lead?.students.find(({ _id }) => _id === modal.getParam('studentId'))
  const [start_date = student?.start_date, setStartDate] = useState<string>()
  const [updateLeadState] = useUpdateLeadStateMutation()
  const close = () => modal.closeModal()

  async function offerPlace() {
    if (!student) return
    const body = { state: LeadStatus.PROCESSING, start_date }
    if (isDone(await updateLeadState({ studentId: student._id, body }))) close()
  }

  return (
    <LuDialog
      headingText="LABEL_PROCESSING"
      secondaryBtnText="BTN_CANCEL"
      onPressSecondary={close}
      primaryBtnText="BTN_REQUEST"
      onPressPrimary={offerPlace}
      onPressCloseIcon={close}
    >
      <View style={{ gap: 20 }}>
        <View style={{ gap: 4 }}>
          <UIText weight="semiBold">
            {translate('QUEST_CHANGE_STATUS', { newStatus: translate('LABEL_PROCESSING') })}
          </UIText>
          <UIText color="black60">The family then gets the contract by email, and signs it there.</UIText>
        </View>
        {lead && student && <Summary lead={lead} student={student} />}
        <LuDatePicker label="LABEL_START_DATE" testID="startDate" value={start_date} onChange={setStartDate} />
      </View>
    </LuDialog>
  )
}

const useStyles = themed(theme => ({
  summary: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: theme.space(4),
    paddingVertical: theme.space(4),
    borderWidth: 1,
    borderRadius: theme.radius.sm,
    borderColor: theme.color('black12'),
  },
  fact: {
    flexGrow: 1,
    gap: theme.space(1),
    paddingHorizontal: theme.space(4),
    borderRightWidth: 1,
    borderColor: theme.color('black12'),
  },
  last: { borderRightWidth: 0 },
  value: { maxWidth: 200 },
}))

/** What is to be known of the child before its family is asked to sign. */
function Summary({ lead, student: { name, stage, dob, enrollment_fees } }: { lead: Lead; student: Applicant }) {
  const styles = useStyles()
  const about = [nameValue(stage), dob && DateUtils.formatToAge(dob)].filter(Boolean).join(', ')
  const facts = [
    { title: 'LABEL_STUDENTS', value: `${name} (${about})` },
    { title: 'LABEL_DATE_OF_BIRTH', value: dob ? DateUtils.formatDate(dob) : '-' },
    { title: 'LABEL_REQUESTED_BY', value: lead.parents[0]?.name },
    { title: 'LABEL_AMOUNT', value: money(enrollment_fees) },
  ]
  return (
    <View style={styles.summary}>
      {facts.map(({ title, value }, i) => (
        <View key={title} style={[styles.fact, i === facts.length - 1 && styles.last]}>
          <UIText text={title} size={12} color="black60" />
          <UIText weight="semiBold" style={styles.value}>
            {value}
          </UIText>
        </View>
      ))}
    </View>
  )
}
