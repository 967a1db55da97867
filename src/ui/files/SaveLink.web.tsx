import { isOutward } from '@/core/utils/outward'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import type { SaveLinkProps } from './SaveLink.types'

const target = { target: '_blank', rel: 'noreferrer' }

/** Saves what lies at an address. */
export function SaveLink({ address, findAddress, ...link }: SaveLinkProps) {
  const href = address && isOutward(address) ? address : undefined

  /** Does what the browser does by itself once the address is known. */
  async function save() {
    const found = await findAddress()
    if (found && isOutward(found))
      Object.assign(document.createElement('a'), { href: found, download: '', ...target }).click()
  }
  return (
    <LuTouchableOpacity
      role="link"
      {...link}
      {...{ href: href ?? '#', hrefAttrs: { download: true, ...target } }}
      onPress={event => {
        if (href) return
        event.preventDefault()
        return save()
      }}
    />
  )
}
