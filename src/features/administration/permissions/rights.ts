import type { PermissionSet } from '@/core/api/permissions'
import { PERMISSIONS_DISPLAY_MAP } from './permissionWords'

export type PermissionModule = PermissionSet['permissions'][number]

/** Which actions are on, by their `_id`: one field, as an id is no name for a field. */
export type Rights = { rights: Record<string, boolean> }

/** The modules that can be looked at. The others are neither shown nor sent. */
export const shownModules = ({ permissions }: PermissionSet) =>
  permissions.filter(({ name, hidden }) => !hidden && PERMISSIONS_DISPLAY_MAP[name])

export const rightsOf = (set: PermissionSet): Rights => ({
  rights: Object.fromEntries(
    shownModules(set).flatMap(({ actions }) => actions.map(({ _id, enabled = false }) => [_id, enabled])),
  ),
})

/** The modules as they are to be. What nobody has switched stays as the school has it. */
export const withRights = (modules: PermissionModule[], { rights }: Rights): PermissionModule[] =>
  modules.map(module => ({
    ...module,
    actions: module.actions.map(action => {
      const { enabled = false } = action
      const isOn = rights[action._id] ?? enabled
      return isOn === enabled ? action : { ...action, enabled: isOn }
    }),
  }))
