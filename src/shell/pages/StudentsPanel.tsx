import users from 'lucide/dist/esm/icons/users.mjs'
import { ScrollView, View } from 'react-native'

import type { StudentSummary } from '@/core/api/children'

import { useAllGroupsQuery } from '@/core/api/groups'
import type { PageMeta } from '@/core/api/lists'
import type { StudentStage } from '@/core/enums/students'
import { nameValue } from '@/core/texts/nameValue'
import { written } from '@/core/texts/translate'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UISwitch } from '@/ui/choices/UISwitch'
import { LuTable, type TableColumn } from '@/ui/lists/LuTable'
import { stageItems, useStages } from '@/ui/lists/stages'
import { LuSlider } from '@/ui/overlays/LuSlider'
import { OverlayHeader } from '@/ui/overlays/OverlayHeader'
import { ChildRooms } from '@/ui/people/ChildRooms'
import { Person } from '@/ui/people/Person'
import type { Room } from '@/ui/people/SelectRoom'
import { themed } from '@/ui/theme/theme'

import { answerOf, ListAnswer, ListPages, type ListRead } from './ListAnswer'
import type { ListState } from './useListQuery'

type PanelFilter = { stage?: StudentStage[] | null; group: string[] | null }

type PanelRow = {
  _id: string
  student: Pick<StudentSummary, 'name' | 'avatar' | 'stage'>
  rooms: Room[]
}

type StudentsPanelProps<Answer, Row extends PanelRow> = {
  /** Takes how many children there are. */
  title: (count: number | string) => string
  list: Pick<ListState<PanelFilter>, 'filters' | 'pages'>
  onFilter: (key: string, values: string[] | null) => void
  read: ListRead<Answer>
  toRows: (answer: Answer) => Row[]
  /** Stand after the child, its stage and its rooms. */
  details: TableColumn<Row>[]
  /** Changes what is listed. */
  toggle?: { label: string; isOn: boolean; onToggle: (isOn: boolean) => void }
  width?: number
  onClose: () => void
}

const useStyles = themed(theme => ({
  mark: { padding: theme.space(1.5), borderRadius: theme.radius.sm, backgroundColor: theme.color('primary24') },
  rows: { flexGrow: 0, flexShrink: 1 },
}))

/** The children behind a figure of the staff's dashboards. */
export function StudentsPanel<Answer extends { meta: PageMeta }, Row extends PanelRow>({
  title,
  list: { filters: chosen, pages },
  onFilter,
  read,
  toRows,
  details,
  toggle,
  width = 750,
  onClose,
}: StudentsPanelProps<Answer, Row>) {
  const styles = useStyles()
  const filters = useChildFilters()
  const columns: TableColumn<Row>[] = [
    {
      title: 'LABEL_NAME',
      width: 210,
      cell: ({ student }) => <Person name={student.name} photo={student.avatar?.url} />,
    },
    {
      title: 'LABEL_AGE_GROUP',
      width: 170,
      cell: ({ student }) => nameValue(student.stage),
      filter: { ...filters.stage, initialValues: chosen.stage ?? [] },
    },
    {
      title: 'LABEL_CLASSROOM',
      width: 170,
      cell: ({ rooms, student }) => <ChildRooms whose={student.name} rooms={rooms} />,
      filter: { ...filters.group, initialValues: chosen.group ?? [] },
    },
    ...details,
  ]

  return (
    <LuSlider isOpen onClose={onClose} style={{ width }}>
      <OverlayHeader
        title={title(answerOf(read)?.meta.total ?? '-')}
        start={
          <View style={styles.mark}>
            <LuIcon name={users} size={24} color="primary.500" />
          </View>
        }
        onClose={onClose}
        closeTestID="filterClose"
      >
        {toggle && (
          <UISwitch isChecked={toggle.isOn} onToggle={toggle.onToggle}>
            {toggle.label}
          </UISwitch>
        )}
      </OverlayHeader>
      <ScrollView style={styles.rows}>
        <ListAnswer read={read}>
          {answer => (
            <LuTable
              label="Children"
              columns={columns}
              data={toRows(answer)}
              empty="HINT_EMPTYSTATE_CHILDREN_MESSAGE"
              onFilter={(key, values) => onFilter(key, values?.length ? values : null)}
            />
          )}
        </ListAnswer>
      </ScrollView>
      <ListPages read={read} {...pages} />
    </LuSlider>
  )
}

/** The school's stages and rooms, to narrow a list of children to. */
function useChildFilters() {
  const stages = useStages()
  const { data: groups = [] } = useAllGroupsQuery()
  return {
    stage: {
      key: 'stage',
      title: 'LABEL_AGE_GROUP',
      filterItems: stageItems(stages),
    },
    group: {
      key: 'group',
      title: 'LABEL_CLASSROOM',
      filterItems: groups.map(({ name, ref_id }) => ({ label: written(name), value: ref_id })),
    },
  }
}
