import { Pressable, View } from 'react-native'
import type { LeadChildProfile } from '@/core/api/leads'
import { isLit } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { LuGroupRadio } from '@/ui/choices/LuGroupRadio'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'

type Gender = LeadChildProfile['gender']

const genders: { label: string; value: Gender; emoji: string; ground: ColorToken }[] = [
  { label: 'Girl', value: 'female', emoji: '👧', ground: 'lightPink' },
  { label: 'Boy', value: 'male', emoji: '👦', ground: 'lightTurquoiseBlue' },
  { label: 'Unborn', value: 'unborn', emoji: '?', ground: 'blueLight' },
]

const useStyles = themed(theme => ({
  cards: { flexWrap: 'nowrap', alignItems: 'stretch', gap: theme.space(3) },
  card: {
    flex: 1,
    alignItems: 'center',
    gap: theme.space(2),
    paddingVertical: theme.space(4),
    borderWidth: 1,
    borderRadius: theme.radius.md,
  },
  picture: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.full,
  },
}))

type GenderCardsProps = { value: Gender; onChange: (gender: Gender) => void }

/** Who the child is, or that nobody knows yet. */
export function GenderCards({ value, onChange }: GenderCardsProps) {
  const theme = useTheme()
  const styles = useStyles()
  return (
    <LuGroupRadio
      aria-label="QUEST_SPECIFY_CHILD_GENDER"
      options={genders}
      value={value}
      onChange={onChange}
      style={styles.cards}
      renderItem={({ radio, option }) => {
        const { emoji, ground } = genders.find(gender => gender.value === option.value)!
        const isChosen = option.value === value
        return (
          <Pressable
            {...radio}
            style={state => [
              styles.card,
              {
                borderColor: theme.color(isChosen ? 'primary.600' : 'black12'),
                backgroundColor: theme.color(isLit(state) ? 'primary24' : 'white'),
              },
            ]}
          >
            <View aria-hidden style={[styles.picture, { backgroundColor: theme.color(ground) }]}>
              <UIText size={24}>{emoji}</UIText>
            </View>
            <UIText text={option.label} weight={isChosen ? 'semiBold' : 'regular'} />
          </Pressable>
        )
      }}
    />
  )
}
