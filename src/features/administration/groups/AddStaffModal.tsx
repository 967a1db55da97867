import { useState } from 'react'
import { useGetTeacherListingQuery } from '@/core/api/users'
import { ListAnswer } from '@/shell/pages/ListAnswer'
import { LuSearchInput } from '@/ui/fields/LuSearchInput'
import type { Member } from './groupForm'
import { MemberChoice } from './MemberChoice'
import { MemberPicker } from './MemberPicker'
import { useSelection } from './selection'

type AddStaffModalProps = {
  open: boolean
  staffs: Member[]
  onSubmit: (staffs: Member[]) => void
  onClose: () => void
}

/** Chooses who looks after a group. */
export function AddStaffModal({ staffs, ...picker }: AddStaffModalProps) {
  const selection = useSelection(staffs)
  const [query, setQuery] = useState('')
  const read = useGetTeacherListingQuery({ query, page: 1, per_page: 10 })
  return (
    <MemberPicker {...picker} title="LABEL_ADD_STAFF" selection={selection}>
      <LuSearchInput placeholder="Search for Staff" value={query} onChange={setQuery} />
      <ListAnswer read={read}>
        {({ users, meta }) => <MemberChoice people={users} total={meta.total} selection={selection} />}
      </ListAnswer>
    </MemberPicker>
  )
}
