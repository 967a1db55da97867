import { useState } from 'react'
import { useField } from 'react-final-form'
import { StudentStage } from '@/core/enums/students'
import { nameValue } from '@/core/texts/nameValue'
import { ChipChoice } from '@/ui/choices/ChipChoice'
import { useKeptField } from '@/ui/entries/useKeptField'
import { AddStudentModal } from './AddStudentModal'
import { type GroupValues, haveSameMembers } from './groupForm'
import { MemberSection } from './MemberSection'
import { StageLabel } from './StageLabel'

const { NIDO, TODDLER, ELEMENTARY, PRIMARY } = StudentStage
const chips = (['all', NIDO, TODDLER, ELEMENTARY, PRIMARY] as const).map(value => ({ value, label: nameValue(value) }))

/** The children of the group, a field of the form around it. */
export function GroupStudents() {
  const { input } = useField<GroupValues['students']>('students', { isEqual: haveSameMembers })
  useKeptField('students')
  const { members } = input.value
  const [stage, setStage] = useState<(typeof chips)[number]['value']>('all')
  const [isPicking, setPicking] = useState(false)
  return (
    <>
      <MemberSection
        title="LABEL_ADD_STUDENT"
        buttonText="BTN_ADD_STUDENT"
        empty={members.length === 0 ? 'HINT_ADD_STD' : 'None of the assigned students is of this age.'}
        members={stage === 'all' ? members : members.filter(member => member.stage === stage)}
        onAdd={() => setPicking(true)}
        header={
          members.length > 0 && (
            <ChipChoice
              aria-label={nameValue('age_group')}
              items={chips}
              value={stage}
              fallback="all"
              onChange={setStage}
              style={{ padding: 12 }}
            />
          )
        }
        maxHeight={400}
        about={member => <StageLabel stage={member.stage} />}
      />
      <AddStudentModal
        open={isPicking}
        students={members}
        onSubmit={members => input.onChange({ ...input.value, members })}
        onClose={() => setPicking(false)}
      />
    </>
  )
}
