import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import type { SaveLinkProps } from './SaveLink.types'

/** Saves what lies at an address. */
export const SaveLink = ({ address, askAgain, ...link }: SaveLinkProps) => (
  <LuTouchableOpacity
    role="link"
    {...link}
    {...{ href: address ?? '#', hrefAttrs: { download: true, target: '_blank', rel: 'noreferrer' } }}
    onPress={event => {
      if (address) return
      event.preventDefault()
      askAgain()
    }}
  />
)
