import type { ViewProps } from 'react-native'
import { NoteBox } from './NoteBox'

/** The ground of a `Note`, for what that can't hold, such as a text in the size of its page. */
export const LuNote = ({ style, ...row }: ViewProps) => (
  <NoteBox
    {...row}
    ground="info.100"
    edge="info.900"
    style={[{ paddingHorizontal: 16, paddingVertical: 12, borderLeftWidth: 4 }, style]}
  />
)
