import type { ViewProps } from 'react-native'
import type { ColorToken } from '@/ui/theme/theme'
import { NoteBox } from './NoteBox'

type InfoCardRowProps = ViewProps & { backgroundColor?: ColorToken; borderLeftColor?: ColorToken; gap?: number }

/** The ground of a `UIInfoCard`, for what that can't hold, such as a box to tick. */
export const InfoCardRow = ({ backgroundColor, borderLeftColor, gap, style, ...row }: InfoCardRowProps) => (
  <NoteBox
    {...row}
    ground={backgroundColor}
    edge={borderLeftColor}
    style={[{ gap, padding: 8, borderLeftWidth: 2 }, style]}
  />
)
