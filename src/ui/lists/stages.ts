import { type AgeGroup, useAgeGroupStagesQuery } from '@/core/api/children'
import { StudentStage } from '@/core/enums/students'

export type Stages = Pick<AgeGroup, 'name'>[]

const none: Stages = []
const every: Stages = Object.values(StudentStage).map(name => ({ name }))

/** The school's stages, in its order. If it doesn't tell them, all that there are: no child may drop out of the list. */
export function useStages(): Stages {
  const { data, isError } = useAgeGroupStagesQuery()
  return data?.stages ?? (isError ? every : none)
}

/** The stages as choices of a filter. */
export const stageItems = (stages: Stages) =>
  stages.map(({ name }) => ({ label: `LABEL_${name.toUpperCase()}`, value: name.toLowerCase() }))
