import logOut from 'lucide/dist/esm/icons/log-out.mjs'
import person from 'lucide/dist/esm/icons/user.mjs'
import { type ReactNode, useState } from 'react'
import type { User } from '@/core/api/users'
import { UserRole } from '@/core/enums/users'
import { hasEntriesElsewhere } from '@/core/services/otherWindows'
import { useAppDispatch } from '@/core/store/createStore'
import { isUnsaved, leadFormSelectors } from '@/core/store/leadFormSlice'
import { AuthorityUtils } from '@/core/utils/AuthorityUtils'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useSignOut } from '@/shell/session/useSignOut'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { isAnythingUnsaved } from '@/ui/entries/keptForms'
import { LuMenu } from '@/ui/menus/LuMenu'
import { DiscardQuestion } from '@/ui/overlays/DiscardQuestion'

/** Where people find their own profile; nothing for security staff and guests, who have none. */
export function profilePath({ _id, role: { name } }: User): string | undefined {
  if (AuthorityUtils.isUserExternal(name)) return `/my-profile/${_id}`
  if (AuthorityUtils.isUserInternal(name)) return `/uam/${name === UserRole.SUPER_ADMIN ? 'admin' : name}s/${_id}`
}

type ProfileMenuProps = {
  user: User
  /** Says whose menu it is where the trigger has no text. */
  label?: string
  children: ReactNode
}

/** One's own profile and the way out. */
export function ProfileMenu({ user, label, children }: ProfileMenuProps) {
  const router = useExtendedRouter()
  const dispatch = useAppDispatch()
  const signOut = useSignOut()
  const [question, setQuestion] = useState<string>()
  const ownProfile = profilePath(user)

  async function leave() {
    // Families find their registration here again, what the office has entered for one goes.
    const isDraftOver = AuthorityUtils.isUserInternal(user.role.name)
    const draft = dispatch((_, getState) => leadFormSelectors.selectLeadForm(getState()))
    if (isAnythingUnsaved() || (isDraftOver && isUnsaved(draft))) setQuestion('Log out without saving?')
    else if (await hasEntriesElsewhere()) setQuestion('Log out without saving what stands in another window?')
    else await signOut()
  }

  return (
    <>
      <LuMenu
        placement="bottom right"
        trigger={trigger => (
          <LuTouchableOpacity {...trigger} testID="profileMenu" aria-label={label}>
            {children}
          </LuTouchableOpacity>
        )}
        items={[
          ...(ownProfile
            ? [{ name: 'BTN_MY_PROFILE', icon: person, testID: 'myProfile', onPress: () => router.push(ownProfile) }]
            : []),
          { name: 'BTN_LOGOUT', icon: logOut, testID: 'logout', onPress: leave },
        ]}
      />
      {question && <DiscardQuestion question={question} onClose={() => setQuestion(undefined)} onDiscard={signOut} />}
    </>
  )
}
