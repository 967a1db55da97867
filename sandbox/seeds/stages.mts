import type { AgeGroup } from '../../src/core/api/children.ts'
import { idOf } from './ids.mts'

const year = 365

const stage = (name: AgeGroup['name'], from: number, to: number, display_from: string, display_to: string) => ({
  _id: idOf(`stage ${name}`),
  name,
  from,
  to,
  display_from,
  display_to,
})

/** In the order in which children pass through them. */
export const stages: AgeGroup[] = [
  stage('nido', 90, 1.5 * year, '3 months', '18 months'),
  stage('toddler', 1.5 * year, 3 * year, '18 months', '3 years'),
  stage('primary', 3 * year, 6 * year, '3 years', '6 years'),
  stage('elementary', 6 * year, 9 * year, '6 years', '9 years'),
]
