import type { LoungeEntity } from '@/core/api/lounge'
import { FolderCategory } from '@/core/enums/lounge'

const { DOCUMENTS, FAQ, INFO, PHOTOS } = FolderCategory

/** A folder or file, or the folder in which one is still to come. */
export type Place = Pick<LoungeEntity, 'category' | 'group' | 'stakeholder'>

const isForEverybody = ({ category, stakeholder }: Place) =>
  category === FAQ || stakeholder?.viewers?.includes('public') === true

/** Where people who are chosen take the place of all families. In a room they join those of the room. */
export const isNarrowedByChoice = (place: Place) =>
  !isForEverybody(place) && !place.group && [INFO, PHOTOS].some(category => category === place.category)

/** Who sees something there for which so many people were chosen, in words; nothing where only the school knows. */
export function audienceOf(place: Place, chosen: number): string | undefined {
  const people = chosen === 1 ? 'the one person chosen' : `the ${chosen} people chosen`
  if (isForEverybody(place)) return 'everybody, with an account or without'
  if (place.group) return `${chosen ? `${people}, and ` : ''}the families and staff of the room`
  if (place.category === DOCUMENTS) return 'the family and the office'
  if (isNarrowedByChoice(place)) return chosen ? `${people} and the staff` : 'all families and staff'
}
