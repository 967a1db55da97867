import type { HealthCategory, HealthProfile } from '@/core/api/children'
import { mergeChanges } from '@/core/utils/mergeChanges'
import { plainText, readRichText } from '@/core/utils/richText'

/** Makes the new list of a child's concerns of the one that the school holds. */
export type ConcernsChange = (concerns: HealthProfile[]) => HealthProfile[]

/**
 * The whole list with this concern in it: in its old place, with what was changed since it was as `before`, or as the
 * last one when the school doesn't know it yet.
 */
export const withConcern = (
  concerns: HealthProfile[],
  concern: HealthProfile,
  before: Partial<HealthProfile> = {},
): HealthProfile[] =>
  concern._id
    ? concerns.map(other => (other._id === concern._id ? mergeChanges(before as HealthProfile, concern, other) : other))
    : [...concerns, concern]

/** What a text area shows of the formatted text that says what is to be done. */
export function typedActions(actions = ''): string {
  const nodes = readRichText(actions)
  return nodes.every(node => typeof node === 'string') ? nodes.join('') : plainText(actions)
}

/** The typed text as the school keeps it. A text that nobody changed keeps its formatting. */
export const storedActions = (typed: string, before?: string): string =>
  before && typed === typedActions(before) ? before : typed.replace(/&/g, '&amp;').replace(/</g, '&lt;')

/** The chosen names after a press on a category, in the order of choosing. What is no category any more drops out. */
export function toggleCategory(chosen: string[], { name }: HealthCategory, categories: HealthCategory[]): string[] {
  const known = chosen.filter(choice => categories.some(category => category.name === choice))
  return known.includes(name) ? known.filter(choice => choice !== name) : [...known, name]
}
