import { ActivityIndicator, type DimensionValue, View } from 'react-native'
import { MediaQueryMd } from '@/ui/theme/responsive'
import { useTheme } from '@/ui/theme/theme'
import { UIText } from './UIText'

/** Stands in the middle of what is still loading. */
export function Loader({ leftPosition = '44%' }: { leftPosition?: DimensionValue }) {
  const theme = useTheme()
  return (
    <View
      style={{
        position: 'absolute',
        left: leftPosition,
        top: '50%',
        flexDirection: 'row',
        alignItems: 'center',
        padding: theme.space(4),
        gap: theme.space(3),
      }}
    >
      <ActivityIndicator color={theme.color('primary.500')} aria-label="Loading" />
      <MediaQueryMd>
        <UIText text="LABEL_LOADING" size={16} weight="semiBold" color="black60" />
      </MediaQueryMd>
    </View>
  )
}
