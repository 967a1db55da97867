import { Linking } from 'react-native'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import type { FileLinkProps } from './FileLink.types'
import { useFileAddress } from './useFileAddress'

/** Hands a stored file to the browser, which saves it. */
export function FileLink({ blob, ...link }: FileLinkProps) {
  const { address, askAgain } = useFileAddress(blob)
  return <LuTouchableOpacity role="link" {...link} onPress={() => (address ? Linking.openURL(address) : askAgain())} />
}
