import type { Group } from '@/core/api/groups'
import { translate } from '@/core/texts/translate'

/** The chosen groups in a few words, in the order in which they are listed: "Acorn & Beech", "Acorn & 3 more". */
export function groupFilterText(groups: Pick<Group, 'ref_id' | 'name'>[], groupIds: string[]): string {
  const names = groups.filter(group => groupIds.includes(group.ref_id)).map(group => group.name)
  if (names.length === 0) return translate('BTN_ALL_GROUP')
  return names.length < 3 ? names.join(' & ') : `${names[0]} & ${names.length - 1} more`
}

export const toggleGroup = (groupIds: string[], id: string) =>
  groupIds.includes(id) ? groupIds.filter(other => other !== id) : [...groupIds, id]
