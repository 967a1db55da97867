import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useClearOfNotices } from '@/ui/basics/clearOfNotices'

const looks = {
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 16 },
  column: { gap: 8 },
} as const

/** The buttons at the end of a page or a card. No notice covers them, wherever they stand in the window. */
export const PageButtons = ({ look = 'row', children }: { look?: keyof typeof looks; children: ReactNode }) => (
  <View ref={useClearOfNotices()} style={looks[look]}>
    {children}
  </View>
)
