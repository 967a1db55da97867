import type { ReactNode } from 'react'
import { View } from 'react-native'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(3),
    paddingHorizontal: theme.space(4),
    paddingVertical: theme.space(3),
    backgroundColor: theme.color('white'),
    ...theme.shadow(1),
  },
}))

type TitleBannerProps = {
  /** Both are text keys, or finished texts. */
  title: string
  hint: string
  /** That of the card which leads here. */
  picture: ReactNode
}

/** The head of a page below a profile, be it a child’s or an adult’s. */
export function TitleBanner({ title, hint, picture }: TitleBannerProps) {
  const styles = useStyles()
  return (
    <View style={styles.banner}>
      {picture}
      <View style={{ flex: 1 }}>
        <UIText text={title} heading={1} size={16} weight="semiBold" />
        <UIText text={hint} size={12} color="black60" numberOfLines={2} />
      </View>
    </View>
  )
}
