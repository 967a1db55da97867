import repeat from 'lucide/dist/esm/icons/repeat.mjs'
import { useDeleteUserMutation, useUserReinvitationMutation, useUserStateUpdateMutation } from '@/core/api/users'
import { UserState } from '@/core/enums/users'
import { translate, written } from '@/core/texts/translate'
import { factsOf } from '@/core/utils/factsOf'
import { missingEmail } from '@/core/utils/ownEmail'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { ActionMenu } from '@/ui/menus/ActionMenu'
import { showResultToast } from '@/ui/overlays/toasts'
import type { useConfirmation } from '@/ui/overlays/useConfirmation'
import { addressOf, type ListedRole, type PersonRow, peopleLists } from './peopleLists'
import { listPersonActions } from './personActions'

/** How somebody leaves the school. */
export type Farewell = 'archive' | 'delete'

type PersonActionsProps<Row> = {
  roleName: ListedRole
  person: Row
  ask: ReturnType<typeof useConfirmation>['ask']
  /** Takes over where duties have to be handed on first. */
  onFarewell?: (person: Row, farewell: Farewell) => void
}

/** The menu at the end of a person's row. */
export function PersonActions<Row extends PersonRow>({ roleName, person, ask, onFarewell }: PersonActionsProps<Row>) {
  const router = useExtendedRouter()
  const { currentUserHasPermission } = useUserAuthority()
  const [userReinvitation] = useUserReinvitationMutation()
  const [userStateUpdate] = useUserStateUpdateMutation()
  const [deleteUser] = useDeleteUserMutation()
  const { id: userId, name, email } = factsOf(person)
  const title = `${peopleLists[roleName].word} (${name})`
  const change = (state: UserState) => void userStateUpdate({ userId, body: { user: { state } } })

  return (
    <ActionMenu
      aria-label={`Actions for ${name}`}
      actions={listPersonActions(roleName, person.state, currentUserHasPermission, {
        onEdit: () => router.push(`${addressOf(roleName, userId)}?mode=edit`),
        onReinvite() {
          if (!email) return void showResultToast('error', missingEmail(name))
          ask({
            description: translate('QUEST_REINVITE', { title }),
            // A mistyped address is seen before the mail goes there again.
            about: written(email),
            icon: repeat,
            primaryBtnColor: 'primary.500',
            write: () => userReinvitation({ userId }),
          })
        },
        onActivate: () => change(UserState.ACTIVE),
        onArchive: () => (onFarewell ? onFarewell(person, 'archive') : change(UserState.ARCHIVE)),
        onDelete: () =>
          onFarewell ? onFarewell(person, 'delete') : ask({ title, write: () => deleteUser({ userId }) }),
      })}
    />
  )
}
