import { View } from 'react-native'
import { translateRuns } from '@/core/texts/translate'
import { money } from '@/core/utils/money'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIImage } from '@/ui/basics/UIImage'
import type { UIImageProps } from '@/ui/basics/UIImage.types'
import { UIText } from '@/ui/basics/UIText'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'

type MobilePaymentCardProps = {
  imgSrc: UIImageProps['source']
  /** A text key; the second of its numbered parts is what matters. */
  amtDescription: string
  amount?: string
  /** Of the part that matters. */
  color: ColorToken
  borderColor?: ColorToken
  /** Leads to the bills, where they don't stand below. */
  onShow?: () => void
}

const useStyles = themed(theme => ({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: theme.space(4),
    maxWidth: 480,
    // The picture rises above the card.
    marginTop: 48,
    marginHorizontal: theme.space(2),
    marginBottom: theme.space(4),
    padding: theme.space(4),
    paddingTop: theme.space(3),
    borderWidth: 1,
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
  },
  picture: { alignSelf: 'flex-start', marginTop: -60 },
  // With large letters they go beneath the picture.
  show: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44, marginBottom: -12 },
  words: { flexGrow: 1, flexShrink: 1, flexBasis: 160 },
}))

/** What the bills below it come to. */
export function MobilePaymentCard({
  imgSrc,
  amtDescription,
  amount,
  color,
  borderColor = 'paleRed50',
  onShow,
}: MobilePaymentCardProps) {
  const theme = useTheme()
  const styles = useStyles()
  return (
    <View style={[styles.card, { borderColor: theme.color(borderColor) }]}>
      <View style={styles.picture}>
        <UIImage source={imgSrc} width={87} height={87} />
      </View>
      <View style={styles.words}>
        <UIText>
          {translateRuns(amtDescription).map(({ tag, words }, i) =>
            tag === 1 ? (
              // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text keep their order
              <UIText key={i} weight="bold" color={color}>
                {words}
              </UIText>
            ) : (
              words
            ),
          )}
        </UIText>
        <UIText size={24} weight="semiBold">
          {money(amount)}
        </UIText>
        {onShow && (
          <LuTouchableOpacity onPress={onShow} style={styles.show}>
            <UIText text="LABEL_VIEW_ALL" weight="bold" color="primary.700" />
          </LuTouchableOpacity>
        )}
      </View>
    </View>
  )
}
