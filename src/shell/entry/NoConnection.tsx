import { View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { PageTitle } from '@/shell/router/PageTitle'
import { UIText } from '@/ui/basics/UIText'
import { useSmMediaQuery } from '@/ui/theme/responsive'

/** Stays for as long as the device has no connection; the frame opens it and leaves it again. */
export function NoConnection() {
  const isSmall = useSmMediaQuery()
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 24 }}>
      <PageTitle>{translate('ERROR_NO_INTERNET')}</PageTitle>
      <UIText heading={1} size={isSmall ? 18 : 24} weight="semiBold" align="center">
        {translate('ERROR_NO_INTERNET')}
      </UIText>
      <UIText align="center">{translate('HINT_NO_INTERNET')}</UIText>
    </View>
  )
}
