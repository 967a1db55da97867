import { openOutside } from '@/core/utils/outward'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import type { SaveLinkProps } from './SaveLink.types'

/** Hands what lies at an address to the browser, which saves it. */
export function SaveLink({ address, findAddress, ...link }: SaveLinkProps) {
  async function save() {
    const found = address ?? (await findAddress())
    if (found) await openOutside(found)
  }
  return <LuTouchableOpacity role="link" {...link} onPress={save} />
}
