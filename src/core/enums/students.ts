/** The age stage of a child. */
export const StudentStage = {
  NIDO: 'nido',
  TODDLER: 'toddler',
  PRIMARY: 'primary',
  ELEMENTARY: 'elementary',
} as const
export type StudentStage = (typeof StudentStage)[keyof typeof StudentStage]

export const StudentStatus = { ACTIVE: 'active', ARCHIVE: 'archive', TERMINATE: 'terminated' } as const
export type StudentStatus = (typeof StudentStatus)[keyof typeof StudentStatus]

/** Choices whose value is their own name. */
const named = (...names: string[]) => names.map(name => ({ name, value: name }))

/** How a parent is related to the child. */
export const PARENTAL_RELATIONSHIPS = named('Mother', 'Father', 'Sibling', 'Relative', 'Guardian')

/** How a person who may collect a child is related to it. */
export const PICKUP_RELATIONSHIPS = named(
  'Sibling (above the age of 16)',
  'Nanny/Caregiver',
  'Extended Family',
  'Family Friend',
  'Guardian',
)

export const SEX = [
  { name: 'Female', value: 'female' },
  { name: 'Male', value: 'male' },
]
