import { useState } from 'react'
import { useEntriesOnPage } from '@/ui/entries/entries'
import { haveSameMembers, isAmong, type Member } from './groupForm'

/** What was ticked (somebody) or unticked (nobody) since the form's list was taken over, in that order. */
export type Ticks = ReadonlyMap<string, Member | undefined>

const none: Ticks = new Map()

/** Who is chosen: the members whom the form has, but for those who were unticked, and then the others. */
export function chosenOf(members: readonly Member[], ticks: Ticks): Member[] {
  const added = [...ticks.values()].filter(member => member !== undefined)
  return [
    ...members.filter(({ ref_id }) => !ticks.has(ref_id) || ticks.get(ref_id)),
    ...added.filter(member => !isAmong(members, member)),
  ]
}

/** Whoever is ticked already keeps their place. */
export function tick(ticks: Ticks, people: readonly Member[], isTicked: boolean): Ticks {
  const next = new Map(ticks)
  for (const person of people) {
    if (isTicked && next.get(person.ref_id)) continue
    next.delete(person.ref_id)
    next.set(person.ref_id, isTicked ? person : undefined)
  }
  return next
}

/** The ticks of a picker. They outlive its dialog, and whatever the school tells of the group meanwhile. */
export function useSelection(members: readonly Member[]) {
  const [ticks, setTicks] = useState(none)
  const chosen = chosenOf(members, ticks)
  useEntriesOnPage(() => !haveSameMembers({ members: chosen }, { members }))
  return {
    chosen,
    onTick: (people: readonly Member[], isTicked: boolean) => setTicks(tick(ticks, people, isTicked)),
    /** Once the form has taken over who is chosen. */
    forget: () => setTicks(none),
  }
}
