import type { Applicant, Lead, LeadFilter } from '@/core/api/leads'

type Choice = Pick<LeadFilter, 'state' | 'stage'>

const passes = <Value>(wanted: Value[] | null, value: Value | undefined) =>
  wanted === null || (value !== undefined && wanted.includes(value))

/** The children of a lead who meet the filters: its row shows no others. */
export const shownStudents = ({ students }: Pick<Lead, 'students'>, { state, stage }: Choice): Applicant[] =>
  students.filter(child => passes(state, child.state) && passes(stage, child.stage))

/** A family that has yet to add its children shows as long as nothing is filtered. */
export const isShown = (lead: Pick<Lead, 'students'>, filters: Choice) =>
  shownStudents(lead, filters).length > 0 || (filters.state === null && filters.stage === null)
