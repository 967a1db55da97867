import type { ReactNode } from 'react'
import { View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { themed } from '@/ui/theme'
import { UIText } from '@/ui/UIText'

const useStyles = themed(theme => ({
  panel: {
    gap: theme.space(5),
    padding: theme.space(4),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
    ...theme.shadow(1),
  },
}))

/** The white ground of an editor under its heading; `title` and `hint` are text keys. */
export function EditorPanel({ title, hint, children }: { title: string; hint?: string; children: ReactNode }) {
  const styles = useStyles()
  return (
    <View style={styles.panel}>
      <View style={{ gap: 4 }}>
        <UIText heading={1} size={18} weight="semiBold">
          {translate(title)}
        </UIText>
        {hint && <UIText color="black60">{translate(hint)}</UIText>}
      </View>
      {children}
    </View>
  )
}
