import { View } from 'react-native'
import { urlByName, useManifestQuery } from '@/core/api/tenant'
import { translate } from '@/core/texts/translate'
import { StringUtils } from '@/core/utils/StringUtils'
import { LuImageBackground } from '@/ui/basics/LuImageBackground'
import { UIText } from '@/ui/basics/UIText'
import { useResponsiveValue } from '@/ui/theme/responsive'
import { useTheme } from '@/ui/theme/theme'

type HeaderBannerProps = {
  /** Both are keys, or finished texts. */
  title: string
  description?: string
  height?: number
}

/** The head of a main page, on the tenant's picture. */
export function HeaderBanner({ title, description, height = 80 }: HeaderBannerProps) {
  const theme = useTheme()
  const paddingVertical = useResponsiveValue({ base: theme.space(4), sm: 0 })
  const { data: manifest } = useManifestQuery()
  // The one description that names the school.
  const values =
    title === 'LABEL_AUTHORIZED_PICKUPS'
      ? { manifestName: StringUtils.capitalizeFirstLetter(manifest?.name ?? '') }
      : undefined

  return (
    <LuImageBackground
      height={height}
      source={urlByName(manifest?.icons, 'header_bg')}
      borderTopLeftRadius={theme.radius.sm}
      borderTopRightRadius={theme.radius.sm}
    >
      <View style={{ gap: 6, paddingHorizontal: theme.space(4), paddingVertical }}>
        <UIText text={title} heading={1} size={18} weight="bold" color="primary.800" />
        {description && (
          <UIText size={12} color="black60">
            {translate(description, values)}
          </UIText>
        )}
      </View>
    </LuImageBackground>
  )
}
