import type { ReactNode } from 'react'
import { path } from '@/core/api/path'
import { AppLink } from '@/shell/router/AppLink'
import { useUserAuthority } from '@/shell/session/useUserAuthority'

/** Leads to a parent's page those who may open it; for others its content is only to read. */
export function ParentLink({ parentId, children }: { parentId: string; children: ReactNode }) {
  const mayOpen = useUserAuthority().currentUserHasPermission(['user.view.parent'])
  return mayOpen && parentId ? <AppLink href={path`/uam/parents/${parentId}`}>{children}</AppLink> : children
}
