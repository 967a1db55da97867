import type { AgeGroup } from '@/core/api/children'

/** The school's stages, to narrow a list to. */
export const stageItems = (stages: AgeGroup[] = []) =>
  stages.map(({ name }) => ({ label: `LABEL_${name.toUpperCase()}`, value: name.toLowerCase() }))
