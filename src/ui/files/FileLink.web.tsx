import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import type { FileLinkProps } from './FileLink.types'
import { useFileAddress } from './useFileAddress'

/** Saves a stored file. */
export function FileLink({ blob, ...link }: FileLinkProps) {
  const { address, askAgain } = useFileAddress(blob)
  return (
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
}
