import { openOutside } from '@/core/utils/outward'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import type { SaveLinkProps } from './SaveLink.types'

/** Hands what lies at an address to the browser, which saves it. */
export const SaveLink = ({ address, askAgain, ...link }: SaveLinkProps) => (
  <LuTouchableOpacity role="link" {...link} onPress={() => (address ? openOutside(address) : askAgain())} />
)
