import { useState } from 'react'
import { useGetTeacherListingQuery } from '@/core/api/users'
import type { Words } from '@/core/texts/translate'
import { PeopleSearchField, type PickedPerson } from '@/ui/forms/PeopleSearchField'

type StaffSearchFieldProps = {
  label?: Words
  /** The staff picked so far, which the form keeps. */
  value: readonly PickedPerson[]
  onSelectStaff: (teacher: PickedPerson) => void
  /** Told the `_id` of the picked one. */
  onRemoveStaff: (id: string) => void
}

/** Picks active staff for a form. */
export function StaffSearchField({ onSelectStaff, onRemoveStaff, ...field }: StaffSearchFieldProps) {
  const [query, setQuery] = useState('')
  const { data, isError, refetch } = useGetTeacherListingQuery({ query, filter: { state: ['active'] } })
  return (
    <PeopleSearchField
      {...field}
      placeholder="BTN_ADD_TEACHERS"
      onSelect={onSelectStaff}
      onRemove={onRemoveStaff}
      query={query}
      onQueryChange={setQuery}
      found={data?.users}
      total={data?.meta.total}
      isError={isError}
      refetch={refetch}
    />
  )
}
