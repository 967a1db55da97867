/** One line of a list to choose from, with the people for whom it stands: a child for its parents. */
export type Choice = { id: string; personIds: string[] }

export const idsOf = (choices: readonly Choice[]) => choices.flatMap(({ personIds }) => personIds)

/** Siblings share their parents: who ticks one sees both ticked. */
export const isTicked = ({ personIds }: Choice, viewerIds: string[]) => personIds.some(id => viewerIds.includes(id))

/** Adds the people of some lines, or takes them away. Everybody else stays, also those whom no list shows. */
export function tick(choices: readonly Choice[], isChosen: boolean, viewerIds: string[]) {
  const ids = idsOf(choices)
  return isChosen ? [...new Set([...ids, ...viewerIds])] : viewerIds.filter(id => !ids.includes(id))
}
