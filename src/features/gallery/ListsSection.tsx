/*
 * Shows the list bar, a filtered and paged table, a long scrolling table and an endless list, all
 * over the same 500 made-up children. The records are computed from their index, so they are the
 * same on every load. Both tables share one set of columns, including one that counts how often a
 * row was drawn, which reveals needless rendering. Paging, filtering and loading more are done
 * here by slicing that array, in place of a server.
 */
import pencil from 'lucide/dist/esm/icons/pencil.mjs'
import trash from 'lucide/dist/esm/icons/trash.mjs'
import { useRef, useState } from 'react'
import { View } from 'react-native'
import { TimePeriods } from '@/core/enums/attendance'
import { StudentStage } from '@/core/enums/students'
import { money } from '@/core/utils/money'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { TimePeriodMenu } from '@/ui/dates/TimePeriodMenu'
import { ListBar } from '@/ui/lists/ListBar'
import { LuList } from '@/ui/lists/LuList'
import { LuTable, type TableColumn } from '@/ui/lists/LuTable'
import { TablePagination } from '@/ui/lists/TablePagination'
import { useListQueryStates } from '@/ui/lists/useListQueryStates'
import { useOnScrollEnd } from '@/ui/lists/useOnScrollEnd'
import { usePagination } from '@/ui/lists/usePagination'
import { ActionMenu } from '@/ui/menus/ActionMenu'
import { CopyIcon } from '@/ui/menus/CopyIcon'
import { RoomGroup } from '@/ui/people/RoomGroup'
import { StudentInfoCard } from '@/ui/people/StudentInfoCard'
import { Specimen } from './Specimen'

const first = ['Mia', 'Jonas', 'Leni', 'Emil', 'Nora', 'Paul', 'Ida', 'Theo', 'Ella', 'Anna-Katharina']
/**
 * Ten first names and seven last names share no common factor, so a full name comes back only
 * after 70 children.
 */
const last = ['Berger', 'Zgraggen', 'Rochat', 'Fontana', 'Nair', 'Imhof', 'von Allmen']
const rooms = ['Sunflowers', 'Foxes', 'Ladybirds', 'Atelier', 'Music room']
const stages = Object.values(StudentStage)
/**
 * Wraps around the end of the list: index 9 in a list of seven gives the entry at 2. The list must
 * not be empty, because the assertion would then hide an undefined.
 */
const pick = <T,>(list: readonly T[], i: number) => list[i % list.length]!

/**
 * For i = 4 this gives _id '5', dob 2024-05-12, owed 140, phone +41 79 126 62 43 and the single
 * room Foxes. The number stays at seven digits up to the last child, as the grouping pattern
 * needs. Nothing is owed at every 80th index. A child has one to four rooms, the first being
 * primary, and slice simply stops at the end of the list.
 */
const children = Array.from({ length: 500 }, (_, i) => ({
  _id: String(i + 1),
  name: `${pick(first, i)} ${pick(last, i)}`,
  stage: pick(stages, i),
  dob: `202${i % 5}-0${(i % 9) + 1}-12`,
  owed: (i * 35) % 400,
  phone: `+41 79 ${String(1_234_567 + i * 7919).replace(/(...)(..)(..)/, '$1 $2 $3')}`,
  rooms: rooms.slice(i % 3, (i % 3) + 1 + (i % 4)).map((name, j) => ({ name, primary: j === 0 })),
}))
type Child = (typeof children)[number]

/**
 * Defined once for the module, so the tables receive the same array and cell functions on every
 * render. Built inside a component, it would be new each time, and a table that compares its props
 * would have to draw all rows again.
 */
const columns: TableColumn<Child>[] = [
  {
    title: 'LABEL_NAME',
    width: 230,
    cell: child => <StudentInfoCard name={child.name} stage={child.stage} dob={child.dob} />,
    filter: {
      key: 'stage',
      title: 'LABEL_AGE_GROUP',
      filterItems: [
        ...stages.map(stage => ({ label: `LABEL_${stage.toUpperCase()}`, value: stage })),
        { label: 'Unborn', value: 'unborn' },
      ],
    },
  },
  { title: 'LABEL_CLASSROOM', width: 230, cell: ({ rooms }) => <RoomGroup rooms={rooms} /> },
  { title: 'LABEL_PHONE_NUMBER', width: 180, cell: ({ phone }) => <Phone number={phone} /> },
  {
    title: 'LABEL_AMOUNT',
    width: 110,
    align: 'right',
    // An amount of 0 gives false, which React renders as nothing, so the cell stays empty.
    // Otherwise the number is passed as text with two decimals, such as '140.00'.
    cell: ({ owed }) => owed > 0 && money(owed.toFixed(2), 'CHF 475'),
  },
  { title: 'Drawn', width: 80, cell: child => <Draws child={child} /> },
  {
    title: 'LABEL_ACTION',
    width: 90,
    align: 'center',
    // The actions constant is declared further down. That works because the cell runs only when a
    // table is drawn, after the whole module has been evaluated.
    cell: ({ name }) => <ActionMenu aria-label={`Actions for ${name}`} actions={actions} />,
  },
]

const actions = [
  { name: 'LABEL_EDIT', icon: pencil },
  { name: 'LABEL_REMOVE', icon: trash },
]

function Phone({ number }: { number: string }) {
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
      <UIText>{number}</UIText>
      <CopyIcon value={number} />
    </View>
  )
}

/** How often the row of a child was drawn. */
function Draws({ child: _ }: { child: Child }) {
  // A ref keeps the count between draws without causing one. Counting in state would trigger a new
  // render with each increase and never settle. The count starts over when the row is unmounted.
  const draws = useRef(0)
  draws.current += 1
  return <UIText>{`${draws.current}×`}</UIText>
}

export default function ListsSection() {
  return (
    <>
      <Bars />
      <PagedTable />
      <LongTable />
      <EndlessList />
    </>
  )
}

function Bars() {
  const [period, setPeriod] = useState<TimePeriods>(TimePeriods.DAILY)
  const [date, setDate] = useState('2026-03-04')
  // All three bars report to this one query, so the note shows whatever was last searched for. The
  // middle bar is given a fixed "Mia" to begin with, which this state does not reflect until
  // something is reported.
  const [query, setQuery] = useState('')
  return (
    <Specimen
      title="ListBar"
      note={query ? `Searching for "${query}"` : 'With a time, without one, and where nothing can be searched.'}
      style={{ flexDirection: 'column', flexWrap: 'nowrap', alignItems: 'stretch' }}
    >
      <ListBar
        placeholder="LABEL_SEARCH_STUDENT"
        mode={period}
        date={date}
        onDateChange={setDate}
        onQueryChange={setQuery}
      >
        <TimePeriodMenu value={period} onChange={setPeriod} />
      </ListBar>
      <ListBar placeholder="Search for a person" query="Mia" onQueryChange={setQuery}>
        <LuButton>BTN_ADD</LuButton>
      </ListBar>
      <ListBar placeholder="Search for a person" onQueryChange={setQuery} isSearchDisabled />
    </Specimen>
  )
}

function PagedTable() {
  const { page, setPage, perPage } = useListQueryStates({ perPage: 5 })
  // Null stands for no filter. Within this component the name hides the list of all stages
  // declared at the top.
  const [stages, setStages] = useState<string[] | null>(null)
  // Without a filter, the optional call gives undefined and ?? turns it into true, so all children
  // stay. With a filter, includes returns false for the others, which ?? leaves untouched.
  // Unfiltered, the 57 children fill eleven pages of five and leave two on page 12.
  const found = children.slice(0, 57).filter(child => stages?.includes(child.stage) ?? true)
  const { beginning, end } = usePagination(page, perPage, { total: found.length })
  return (
    <Specimen
      title="LuTable with LuFilterPopover and TablePagination"
      note="Filtered for the unborn, it is empty."
      style={{ flexDirection: 'column', flexWrap: 'nowrap', alignItems: 'stretch', gap: 0 }}
    >
      <LuTable
        label="Children by page"
        columns={columns}
        data={found.slice((page - 1) * perPage, page * perPage)}
        onFilter={(_, values) => {
          // An emptied filter arrives as no values or an empty array. Both become null, since an
          // empty array kept as it is would match no child at all.
          setStages(values?.length ? values : null)
          // The filtered list may be shorter than the current page reaches: on page 12 with ten
          // matches, the slice from 55 would be empty.
          setPage(1)
        }}
      />
      <TablePagination
        beginning={beginning}
        end={end}
        totalItems={found.length}
        handleNextPage={() => setPage(page + 1)}
        handlePreviousPage={() => setPage(Math.max(page - 1, 1))}
      />
    </Specimen>
  )
}

function LongTable() {
  // changeOne replaces only the record at index 2 and keeps the other objects, so a table that
  // compares rows by identity has one row to draw again. Cutting the name at the comma keeps the
  // suffix from piling up: a second press gives the same name, yet a new object.
  const [data, setData] = useState(children)
  /** What a refetch brings: a new list of the old records, but for one. */
  const changeOne = () =>
    setData(data.map((child, i) => (i === 2 ? { ...child, name: `${child.name.split(',')[0]}, just renamed` } : child)))
  // The fixed height gives the table something to scroll within; without a bound it could grow to
  // the height of its content.
  return (
    <Specimen title="LuTable that scrolls" note="500 children; each row tells how often it was drawn.">
      <View style={{ width: '100%', height: 480 }}>
        <LuTable label="All children" columns={columns} data={data} scrolls />
      </View>
      <LuButton variant="outline" onPress={changeOne}>
        Change one row
      </LuButton>
    </Specimen>
  )
}

function EndlessList() {
  // Grows by 20 each time the end is reached: 20, 40, 60. Past 500 the slice just returns all
  // children, so no upper limit is needed.
  const [count, setCount] = useState(20)
  // The second list has no data and shows the empty text instead, so its render function is there
  // only to satisfy the required children.
  return (
    <Specimen title="LuList with useOnScrollEnd" note="It asks for 20 more whenever its end is reached.">
      <View style={{ width: 320, height: 200 }}>
        <LuList data={children.slice(0, count)} {...useOnScrollEnd(() => setCount(count + 20))}>
          {child => <UIText style={{ paddingVertical: 8 }}>{`${child._id}. ${child.name}`}</UIText>}
        </LuList>
      </View>
      <View style={{ width: 320, height: 200 }}>
        <LuList data={[]} empty="LABEL_NO_HEALTH_CONCERNS">
          {() => <View />}
        </LuList>
      </View>
    </Specimen>
  )
}
