import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { useStudentsQuery } from '@/core/api/children'
import { StudentStage, StudentStatus } from '@/core/enums/students'
import { nameValue } from '@/core/texts/nameValue'
import { ListAnswer } from '@/shell/pages/ListAnswer'
import { LuSearchInput } from '@/ui/fields/LuSearchInput'
import { LuAccordion } from '@/ui/layout/LuAccordion'
import { useRevealed } from '@/ui/overlays/useRevealed'
import { AcronymLogo } from '@/ui/people/AcronymLogo'
import type { Member } from './groupForm'
import { MemberChoice } from './MemberChoice'
import { MemberPicker } from './MemberPicker'
import { StageLabel } from './StageLabel'
import { useSelection } from './selection'

const { NIDO, TODDLER, PRIMARY, ELEMENTARY } = StudentStage

type AddStudentModalProps = {
  open: boolean
  students: Member[]
  onSubmit: (students: Member[]) => void
  onClose: () => void
}

/** Chooses the children of a group, an age group at a time. */
export function AddStudentModal({ students, ...picker }: AddStudentModalProps) {
  const selection = useSelection(students)
  const [query, setQuery] = useState('')
  const [stage, setStage] = useState<StudentStage>(NIDO)
  const [isOpen, setOpen] = useState(true)
  const filter = { group: null, stage: [stage], state: [StudentStatus.ACTIVE] }
  const read = useStudentsQuery({ params: { query, page: 1, per_page: 10, filter } })

  return (
    <MemberPicker {...picker} title="LABEL_ADD_STUDENT" selection={selection}>
      <View style={{ gap: 8 }}>
        {[NIDO, TODDLER, PRIMARY, ELEMENTARY].map(name => (
          <AgeGroup
            key={name}
            name={name}
            isOpen={isOpen && name === stage}
            onToggle={isOpen => {
              setOpen(isOpen)
              if (isOpen) setStage(name)
            }}
          >
            {/* One search serves all age groups, and only the open one shows what it finds. */}
            <LuSearchInput placeholder="LABEL_SEARCH_STUDENT" value={query} onChange={setQuery} />
            <ListAnswer read={read}>
              {({ children, meta }) => (
                <MemberChoice
                  people={children}
                  total={meta.total}
                  selection={selection}
                  empty="HINT_NO_STUDENTS_ADDED"
                  roomOf={({ rooms }) => rooms.find(({ primary }) => primary)?.name ?? 'N/A'}
                  about={({ stage }) => <StageLabel stage={stage} />}
                />
              )}
            </ListAnswer>
          </AgeGroup>
        ))}
      </View>
    </MemberPicker>
  )
}

type AgeGroupProps = { name: StudentStage; isOpen: boolean; onToggle: (isOpen: boolean) => void; children: ReactNode }

/** The groups above may fold at the same time: the one that opens stays in view with its search. */
function AgeGroup({ name, isOpen, children, ...group }: AgeGroupProps) {
  return (
    <View ref={useRevealed(isOpen)}>
      <LuAccordion
        {...group}
        title={nameValue(name)}
        picture={<AcronymLogo text={name} />}
        isOpen={isOpen}
        borderColor="black12"
        pxSummary={16}
        fontSize={14}
      >
        {isOpen ? children : <View />}
      </LuAccordion>
    </View>
  )
}
