import { useState } from 'react'
import { useField } from 'react-final-form'
import { useKeptField } from '@/ui/entries/useKeptField'
import { AddStaffModal } from './AddStaffModal'
import { type GroupValues, haveSameMembers } from './groupForm'
import { MemberSection } from './MemberSection'

/** Who looks after the group, a field of the form around it. */
export function GroupStaff() {
  const { input } = useField<GroupValues['staff']>('staff', { isEqual: haveSameMembers })
  useKeptField('staff')
  const { members } = input.value
  const [isPicking, setPicking] = useState(false)
  const pick = () => setPicking(true)
  return (
    <>
      <MemberSection
        title="LABEL_ADD_STAFF"
        buttonText="BTN_ADD_STAFF"
        empty="HINT_ADD_STAFF"
        members={members}
        onAdd={pick}
        onPressTitle={pick}
        maxHeight={460}
      />
      <AddStaffModal
        open={isPicking}
        staffs={members}
        onSubmit={members => input.onChange({ members, user_ids: members.map(({ ref_id }) => ref_id) })}
        onClose={() => setPicking(false)}
      />
    </>
  )
}
