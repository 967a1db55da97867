import type { ReactNode } from 'react'
import { View } from 'react-native'
import { UIText } from '@/ui/basics/UIText'
import { type ColorToken, themed } from '@/ui/theme/theme'

type EditorPanelProps = {
  /** Both are text keys, or finished texts. */
  title: string
  hint?: string
  titleColor?: ColorToken
  children: ReactNode
}

const useStyles = themed(theme => ({
  panel: {
    gap: theme.space(5),
    padding: theme.space(4),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
    ...theme.shadow(1),
  },
}))

/** The white ground of a form, under what it changes. */
export function EditorPanel({ title, hint, titleColor, children }: EditorPanelProps) {
  const styles = useStyles()
  return (
    <View style={styles.panel}>
      <View style={{ gap: 4 }}>
        <UIText text={title} heading={2} size={18} weight="semiBold" color={titleColor} />
        {hint && <UIText text={hint} color="black60" />}
      </View>
      {children}
    </View>
  )
}
