import { isOutward } from '@/core/utils/outward'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import type { SaveLinkProps } from './SaveLink.types'

/** Saves what lies at an address. */
export function SaveLink({ address, askAgain, ...link }: SaveLinkProps) {
  const href = address && isOutward(address) ? address : undefined
  return (
    <LuTouchableOpacity
      role="link"
      {...link}
      {...{ href: href ?? '#', hrefAttrs: { download: true, target: '_blank', rel: 'noreferrer' } }}
      onPress={event => {
        if (href) return
        event.preventDefault()
        askAgain()
      }}
    />
  )
}
