import { Text } from 'react-native'
import { openOutside } from '@/core/utils/outward'
import { useTheme } from '@/ui/theme/theme'
import type { OutLinkProps } from './OutLink.types'

/** A link in running text to a page outside the app, or to a phone or mailbox. */
export function OutLink({ href, children }: OutLinkProps) {
  const theme = useTheme()
  return (
    <Text
      role="link"
      onPress={() => href && openOutside(href)}
      style={{ color: theme.color('primary.700'), textDecorationLine: 'underline' }}
    >
      {children}
    </Text>
  )
}
