import { useStudentsQuery } from '@/core/api/children'
import { readOnReturn } from '@/core/api/lists'
import { useManifestQuery } from '@/core/api/tenant'
import { type StudentStage, StudentStatus } from '@/core/enums/students'
import { nameValue } from '@/core/texts/nameValue'
import { StudentsPanel } from '@/shell/pages/StudentsPanel'
import { schoolTitle } from '@/shell/pages/schoolTitle'
import { useListQuery } from '@/shell/pages/useListQuery'

type OverallFilter = {
  group: string[] | null
  stage: StudentStage[] | null
  state: StudentStatus[] | null
  incoming: boolean
}

const stateFilter = {
  key: 'state',
  title: 'State',
  filterItems: [
    { label: 'LABEL_ACTIVE', value: StudentStatus.ACTIVE },
    { label: 'LABEL_ARCHIVE', value: StudentStatus.ARCHIVE },
    { label: 'LABEL_TERMINATED', value: StudentStatus.TERMINATE },
  ],
}

/** All children of the school or, at the turn of a switch, those who are yet to begin. */
export function StudentOverallSlider({ onClose }: { onClose: () => void }) {
  const { data: manifest } = useManifestQuery()
  const list = useListQuery<OverallFilter>({
    filters: () => ({
      group: null,
      stage: null,
      state: [StudentStatus.ACTIVE, StudentStatus.ARCHIVE],
      incoming: false,
    }),
  })
  return (
    <StudentsPanel
      title={count => `${schoolTitle(manifest?.name)} (${count})`}
      list={list}
      onFilter={(key, values) => list.changeFilters({ [key]: values })}
      read={useStudentsQuery({ params: list.params }, readOnReturn)}
      toRows={({ children }) => children.map(child => ({ ...child, student: child }))}
      details={[{ title: 'LABEL_STATE', width: 170, cell: ({ state }) => nameValue(state), filter: stateFilter }]}
      toggle={{
        label: 'LABEL_INCOMING_STUDENT_ONLY',
        isOn: list.filters.incoming,
        onToggle: incoming => list.changeFilters({ incoming }),
      }}
      onClose={onClose}
    />
  )
}
