import { View } from 'react-native'
import { type StudentSummary, useUpdateStudentJoinDateMutation } from '@/core/api/children'
import { DateUtils } from '@/core/utils/DateUtils'
import { dayjs } from '@/core/utils/dates'
import { FormValidators } from '@/core/utils/FormValidators'
import { UIText } from '@/ui/basics/UIText'
import { useToday } from '@/ui/basics/useToday'
import { LuDatePicker } from '@/ui/dates/LuDatePicker'
import { LuField } from '@/ui/fields/LuField'
import { Note } from '@/ui/notes/Note'
import { LuModal } from '@/ui/overlays/LuModal'
import { StudentCard } from '@/ui/people/StudentCard'

type ChangeStudentJoinDateModalProps = {
  isOpen: boolean
  onClose: () => void
  child?: StudentSummary
}

/** How far ahead a child's first day has to lie, in days. */
const notice = 14

/** Moves the day on which a child joins the school. */
export function ChangeStudentJoinDateModal({ isOpen, onClose, child }: ChangeStudentJoinDateModalProps) {
  const [updateStudentJoinDate] = useUpdateStudentJoinDateMutation()
  const today = useToday()
  if (!child) return null

  return (
    <LuModal<{ start_date: string }>
      key={child.ref_id}
      isOpen={isOpen}
      onClose={onClose}
      headingText="LABEL_UPDATE_JOINING_DATE"
      primaryBtnText="BTN_CHANGE"
      secondaryBtnText="BTN_CANCEL"
      keptAs={`first day of ${child.ref_id}`}
      onSubmit={({ start_date }) => updateStudentJoinDate({ childId: child.ref_id, body: { start_date } })}
    >
      <View style={{ gap: 16 }}>
        <UIText text="HINT_CHANGE_STUDENT_JOIN_DATE" weight="semiBold" />
        <StudentCard
          student={child}
          fact={{
            title: 'LABEL_CURRENT_STARTING_DATE',
            value: child.start_date ? DateUtils.formatDate(child.start_date) : '-',
          }}
        />
        <Note info="HINT_JOINING_DATE_NOTICE" />
        <LuField name="start_date" validate={FormValidators.required}>
          {input => <LuDatePicker {...input} label="LABEL_START_DATE" minDate={dayjs(today).add(notice, 'day')} />}
        </LuField>
      </View>
    </LuModal>
  )
}
