import type { ReactNode } from 'react'
import { ScrollView, View } from 'react-native'
import type { Words } from '@/core/texts/translate'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'
import { Popup, type PopupProps } from './Popup'

type LuPopoverProps = Omit<PopupProps, 'role' | 'label' | 'width' | 'arrow' | 'children'> & {
  headerText: Words
  /** Stands at the right end of the header, such as a small picture. */
  rightChild?: ReactNode
  contentWidth?: number
  children: ReactNode
}

const useStyles = themed(theme => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.space(2),
    minHeight: 48,
    paddingLeft: theme.space(2),
    backgroundColor: theme.color('primary.50'),
  },
  right: {
    alignSelf: 'flex-end',
    justifyContent: 'flex-end',
    height: 32,
    marginBottom: theme.space(1),
    marginRight: theme.space(2),
  },
}))

/** Details that open beside what they belong to, under a heading. */
export function LuPopover({ headerText, rightChild, contentWidth = 360, children, ...popup }: LuPopoverProps) {
  const styles = useStyles()
  return (
    <Popup {...popup} label={headerText} width={contentWidth} arrow="primary.50">
      <View style={styles.header}>
        <UIText text={headerText} heading={2} weight="semiBold" style={{ flexShrink: 1 }} />
        <View style={styles.right}>{rightChild}</View>
      </View>
      {/* Content with a list of its own may shrink to the room that there is. */}
      <ScrollView contentContainerStyle={{ flexShrink: 1 }}>{children}</ScrollView>
    </Popup>
  )
}
