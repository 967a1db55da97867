import type { LoungeEntity } from '@/core/api/lounge'
import { FolderCategory } from '@/core/enums/lounge'

/** Who wants to do something. Whoever isn't signed in has neither id. */
export type Asker = {
  userId?: string
  roleId?: string
  /** Whether the page was opened by a link that somebody has sent. */
  isOnShareLink: boolean
}

type Names = Pick<LoungeEntity, 'category' | 'stakeholder' | 'shared_with'>

/** Whether a list of people and roles names somebody. What is in "faq" is open to all. */
export const checkAuthority = (
  ids: string[] = [],
  category: string,
  { userId, roleId }: Omit<Asker, 'isOnShareLink'>,
) => category === FolderCategory.FAQ || (userId !== undefined && ids.some(id => id === userId || id === roleId))

/** A link shows what its sender sees, and the school decides what that is. Nobody changes anything by it. */
export function mayView({ category, stakeholder, shared_with }: Names, asker: Asker) {
  const viewers = [...(stakeholder?.viewers ?? []), ...(shared_with?.viewers ?? [])]
  return (
    asker.isOnShareLink ||
    checkAuthority(viewers, category, asker) ||
    (stakeholder?.viewers?.includes('public') ?? false)
  )
}

export const mayChange = (
  deed: 'creators' | 'updaters' | 'destroyers',
  { category, stakeholder }: Names,
  asker: Asker,
) => asker.userId !== undefined && checkAuthority(stakeholder?.[deed], category, asker)
