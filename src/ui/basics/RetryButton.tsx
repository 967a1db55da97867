import { LuButton } from './LuButton'

/** Stands in for a field whose choices couldn't be read. */
export const RetryButton = ({ onPress }: { onPress: () => unknown }) => (
  <LuButton variant="outline" onPress={() => void onPress()} style={{ alignSelf: 'flex-start' }}>
    BTN_TRY_AGAIN
  </LuButton>
)
