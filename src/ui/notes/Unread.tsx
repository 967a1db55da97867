import { View } from 'react-native'
import { LuButton } from '@/ui/basics/LuButton'
import { ShortNote } from './ShortNote'

/** Tells of something that couldn't be read, and that the page doesn't wait for. */
export const Unread = ({ text, retry }: { text: string; retry: () => unknown }) => (
  <View>
    <ShortNote emoji="⚠️" description={text} backgroundColor="error.50" />
    <LuButton size="sm" variant="ghost" onPress={retry} style={{ alignSelf: 'flex-end' }}>
      BTN_TRY_AGAIN
    </LuButton>
  </View>
)
