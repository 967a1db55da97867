import { type Href, Redirect } from 'expo-router'
import type { ComponentType } from 'react'
import { useUserAuthority } from '@/shell/session/useUserAuthority'

/**
 * An area of the staff that families have a page of their own for. Notices and mails may name either address: parents
 * are led to theirs.
 */
export const familiesAt = (ownPage: Href, Area: ComponentType) => () =>
  useUserAuthority().isExternalUser ? <Redirect href={ownPage} /> : <Area />
