import archive from 'lucide/dist/esm/icons/archive.mjs'
import repeat from 'lucide/dist/esm/icons/repeat.mjs'
import pen from 'lucide/dist/esm/icons/square-pen.mjs'
import trash from 'lucide/dist/esm/icons/trash.mjs'
import { UserState } from '@/core/enums/users'
import { AuthorityUtils } from '@/core/utils/AuthorityUtils'
import type { MenuAction } from '@/ui/menus/LuMenu'
import type { ListedRole } from './peopleLists'

type Deeds = Record<'onEdit' | 'onReinvite' | 'onActivate' | 'onArchive' | 'onDelete', () => void>

/** What can be done about somebody of that role and state, as far as the viewer may. Families aren't archived here. */
export function listPersonActions(
  roleName: ListedRole,
  state: UserState,
  may: (actions: string[]) => boolean,
  { onEdit, onReinvite, onActivate, onArchive, onDelete }: Deeds,
): MenuAction[] {
  const isOfStaff = AuthorityUtils.isUserInternal(roleName)
  const isGone = state === UserState.ARCHIVE
  const actions: (MenuAction & { right: string; isFitting?: boolean })[] = [
    { right: 'update', name: 'LABEL_EDIT', icon: pen, onPress: onEdit },
    { right: 'reinvite', name: 'LABEL_REINVITE', icon: repeat, onPress: onReinvite },
    {
      right: 'activate',
      isFitting: isOfStaff && isGone,
      name: 'LABEL_UNARCHIVE',
      icon: archive,
      onPress: onActivate,
    },
    { right: 'archive', isFitting: isOfStaff && !isGone, name: 'LABEL_ARCHIVE', icon: archive, onPress: onArchive },
    { right: 'delete', name: 'LABEL_DELETE', icon: trash, color: 'error.500', onPress: onDelete },
  ]
  return actions
    .filter(({ right, isFitting = true }) => isFitting && may([`user.${right}.${roleName}`]))
    .map(({ right: _, isFitting: __, ...action }) => action)
}
