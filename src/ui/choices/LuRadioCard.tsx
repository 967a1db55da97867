import type { ReactNode } from 'react'
import { Pressable, type PressableProps } from 'react-native'
import type { Words } from '@/core/texts/translate'
import { isLit } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { themed, useTheme } from '@/ui/theme/theme'

type LuRadioCardProps = Omit<PressableProps, 'style' | 'children'> & { label: Words; children: ReactNode }

const useStyles = themed(theme => ({
  card: {
    width: '49%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(3),
    padding: theme.space(4),
    marginBottom: 14,
    borderWidth: 1,
    borderRadius: theme.radius.sm,
    borderColor: theme.color('primary.100'),
  },
}))

/** A radio as large as its card. */
export function LuRadioCard({ label, children, ...radio }: LuRadioCardProps) {
  const theme = useTheme()
  const styles = useStyles()
  return (
    <Pressable
      {...radio}
      style={state => [styles.card, { backgroundColor: theme.color(isLit(state) ? 'primary.50' : 'white') }]}
    >
      {children}
      <UIText text={label} style={{ flexShrink: 1 }} />
    </Pressable>
  )
}
