import { Text } from 'react-native'
import { isOutward } from '@/core/utils/outward'
import { useTheme } from '@/ui/theme/theme'
import type { OutLinkProps } from './OutLink.types'

/** A link in running text to a page outside the app, or to a phone or mailbox. */
export function OutLink({ href, children }: OutLinkProps) {
  const theme = useTheme()
  const isPage = href && /^http/i.test(href)
  return (
    <Text
      {...{
        href: href && isOutward(href) ? href : undefined,
        hrefAttrs: { target: isPage ? '_blank' : undefined, rel: 'noreferrer' },
      }}
      style={{ color: theme.color('primary.700'), textDecorationLine: 'underline' }}
    >
      {children}
    </Text>
  )
}
