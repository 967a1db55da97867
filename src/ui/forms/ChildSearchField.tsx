import { useState } from 'react'
import { useStudentsQuery } from '@/core/api/children'
import { StudentStatus } from '@/core/enums/students'
import type { Words } from '@/core/texts/translate'
import { PeopleSearchField, type PickedPerson } from './PeopleSearchField'

type ChildSearchFieldProps = {
  label?: Words
  /** The children picked so far, which the form keeps. */
  value: readonly PickedPerson[]
  onSelectParent: (child: PickedPerson) => void
  /** Told the `_id` of the picked child. */
  onRemoveParent: (id: string) => void
  /** Asks the school for nothing yet. */
  skipApi?: boolean
}

/** Picks children of the school for a form, and with them their parents. */
export function ChildSearchField({ skipApi, onSelectParent, onRemoveParent, ...field }: ChildSearchFieldProps) {
  const [query, setQuery] = useState('')
  const filter = { state: [StudentStatus.ACTIVE], stage: null, group: null }
  const { data, isError, refetch } = useStudentsQuery(
    { params: { query, page: 1, per_page: 10, filter } },
    { skip: skipApi },
  )
  return (
    <PeopleSearchField
      {...field}
      placeholder="BTN_ADD_CHILD"
      onSelect={onSelectParent}
      onRemove={onRemoveParent}
      query={query}
      onQueryChange={setQuery}
      found={data?.children}
      total={data?.meta.total}
      isError={isError}
      refetch={refetch}
    />
  )
}
