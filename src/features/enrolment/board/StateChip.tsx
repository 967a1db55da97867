import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { StatusMenu } from '@/ui/menus/StatusMenu'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'

type StateChipProps = ComponentProps<typeof StatusMenu> & { backgroundColor?: ColorToken }

const useStyles = themed(theme => ({
  chip: {
    flexDirection: 'row',
    alignSelf: 'flex-start',
    alignItems: 'center',
    minHeight: 24,
    paddingHorizontal: theme.space(2),
    borderRadius: theme.radius.sm,
  },
}))

/** Where a child or a visit stands, and what may follow. */
export function StateChip({ backgroundColor = 'info.50', ...menu }: StateChipProps) {
  const theme = useTheme()
  const styles = useStyles()
  return (
    <View style={[styles.chip, { backgroundColor: theme.color(backgroundColor) }]}>
      <StatusMenu {...menu} />
    </View>
  )
}
