import { useState } from 'react'
import type { PermissionAction, PermissionSet } from '@/core/api/permissions'
import { useKeptState } from '@/shell/router/kept'
import { PERMISSIONS_DISPLAY_MAP } from './permissionWords'

export type PermissionModule = PermissionSet['permissions'][number]

/** What somebody has switched and not saved yet, by the `_id` of the action. */
export type Switches = Record<string, boolean>

/** The modules that can be looked at. The others are neither shown nor sent. */
export const shownModules = ({ permissions }: PermissionSet) =>
  permissions.filter(({ name, hidden }) => !hidden && PERMISSIONS_DISPLAY_MAP[name])

/** The modules as they are to be. */
export const withSwitches = (modules: PermissionModule[], switches: Switches): PermissionModule[] =>
  modules.map(module => ({
    ...module,
    actions: module.actions.map(action => ({ ...action, enabled: switches[action._id] ?? action.enabled })),
  }))

/** Without those that stand in the school's records by now. */
export function openSwitches(set: PermissionSet, switches: Switches): Switches {
  const actions = set.permissions.flatMap(({ actions }) => actions)
  const open = actions.filter(({ _id, enabled = false }) => (switches[_id] ?? enabled) !== enabled)
  return Object.fromEntries(open.map(({ _id }) => [_id, switches[_id]!]))
}

/**
 * A set with what is being changed in it, also after a look at another tab. What is read later changes only what nobody
 * has touched.
 */
export function useSwitches(set: PermissionSet) {
  const [known, setKnown] = useState<PermissionSet>()
  const [switches, setSwitches] = useKeptState<Switches>('switches', {})
  if (set !== known) {
    setKnown(set)
    setSwitches(openSwitches(set, switches))
  }
  return {
    modules: withSwitches(shownModules(set), switches),
    /** The same of a set that has been read since. */
    switchedIn: (latest: PermissionSet) => withSwitches(shownModules(latest), switches),
    hasChanged: Object.keys(switches).length > 0,
    onSwitch: (actions: PermissionAction[], isOn: boolean) =>
      setSwitches(current =>
        openSwitches(set, { ...current, ...Object.fromEntries(actions.map(({ _id }) => [_id, isOn])) }),
      ),
  }
}
