import { View, type ViewProps } from 'react-native'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  cell: { flexDirection: 'row', alignItems: 'center', padding: theme.space(3) },
}))

/** The head of a table's column. */
export function TableHeaderCell({ style, ...cell }: ViewProps) {
  const styles = useStyles()
  return <View role="columnheader" {...cell} style={[styles.cell, style]} />
}
