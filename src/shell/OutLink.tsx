import { Linking } from 'react-native'
import { UIText } from '@/ui/UIText'

/** A link in running text to a page outside the app. */
export function OutLink({ href, children }: { href?: string; children: string }) {
  return (
    <UIText role="link" size={12} weight="semiBold" color="primary.500" onPress={() => href && Linking.openURL(href)}>
      {children}
    </UIText>
  )
}
