import type { StudentSummary } from '@/core/api/children'
import { type StudentStage, StudentStatus } from '@/core/enums/students'

/** What the list of students is narrowed to, as it travels. */
export type StudentFilters = {
  /** Groups by their `ref_id`; null for all. */
  group: string[] | null
  stage: StudentStage[] | null
  state: StudentStatus[]
  /** Whether they are yet to join; absent for all. */
  incoming?: boolean
}

export const startingFilters = (): StudentFilters => ({ group: null, stage: null, state: [StudentStatus.ACTIVE] })

/** One chip holds at a time: a stage of those who are here, or a state of those who are not. */
export type Chip = 'all' | StudentStage | Exclude<StudentStatus, 'active'>

export const leaverStates = [StudentStatus.ARCHIVE, StudentStatus.TERMINATE] as const
const isLeaverState = (chip: string): chip is (typeof leaverStates)[number] => leaverStates.includes(chip as never)

export const filtersOf = (chip: Chip): Pick<StudentFilters, 'stage' | 'state'> => ({
  stage: chip === 'all' || isLeaverState(chip) ? null : [chip],
  state: [isLeaverState(chip) ? chip : StudentStatus.ACTIVE],
})

export function chipOf({ stage, state }: StudentFilters): Chip {
  const [first] = state
  return stage?.[0] ?? (first && isLeaverState(first) ? first : 'all')
}

export const JoinStatus = { ALL: 'all', JOINED: 'joined', YET_TO_JOIN: 'yet_to_join' } as const
export type JoinStatus = (typeof JoinStatus)[keyof typeof JoinStatus]

export const incomingOf = (status: JoinStatus) =>
  status === JoinStatus.ALL ? undefined : status === JoinStatus.YET_TO_JOIN

export const joinStatusOf = (incoming?: boolean): JoinStatus =>
  incoming === undefined ? JoinStatus.ALL : incoming ? JoinStatus.YET_TO_JOIN : JoinStatus.JOINED

type Row = Pick<StudentSummary, 'state' | 'start_date'>

/** Whether the child's first day has come; `today` is "YYYY-MM-DD". */
export const hasJoined = ({ start_date }: Pick<Row, 'start_date'>, today: string) => !!start_date && start_date <= today

export const isActive = ({ state }: Pick<Row, 'state'>) => state === StudentStatus.ACTIVE

/** Only of those who are expected can the first day still be told. */
export const isExpected = (student: Row, today: string) => isActive(student) && !hasJoined(student, today)

/** Where a child stands, as a word that `nameValue` knows. */
export function standingOf(student: Row, today: string) {
  if (student.state === StudentStatus.TERMINATE) return StudentStatus.TERMINATE
  return hasJoined(student, today) ? JoinStatus.JOINED : JoinStatus.YET_TO_JOIN
}
