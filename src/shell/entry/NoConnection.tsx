import { View } from 'react-native'
import { PageTitle } from '@/shell/router/PageTitle'
import { UIText } from '@/ui/basics/UIText'
import { useSmMediaQuery } from '@/ui/theme/responsive'

/** Stays for as long as the device has no connection; the frame opens it and leaves it again. */
export function NoConnection() {
  const isSmall = useSmMediaQuery()
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 24 }}>
      <PageTitle>ERROR_NO_INTERNET</PageTitle>
      <UIText text="ERROR_NO_INTERNET" heading={1} size={isSmall ? 18 : 24} weight="semiBold" align="center" />
      <UIText text="HINT_NO_INTERNET" align="center" />
    </View>
  )
}
