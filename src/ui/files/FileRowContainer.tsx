import { View, type ViewProps } from 'react-native'

/** The frame of a file in a list: what it is at one end, what can be done with it at the other. */
export const FileRowContainer = ({ style, ...row }: ViewProps) => (
  <View
    {...row}
    style={[{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 16 }, style]}
  />
)
