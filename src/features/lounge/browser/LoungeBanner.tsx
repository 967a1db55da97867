import { View } from 'react-native'
import type { LoungeMode } from '@/core/api/lounge'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { HeaderBanner } from '@/ui/layout/HeaderBanner'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  offer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.space(3),
    paddingHorizontal: theme.space(4),
    paddingVertical: theme.space(3),
    backgroundColor: theme.color('primary.50'),
  },
}))

export function LoungeBanner({ mode }: { mode: LoungeMode }) {
  const styles = useStyles()
  const router = useExtendedRouter()
  return (
    <>
      <HeaderBanner
        title="LABEL_LOUNGE"
        description={mode === 'private' ? 'HINT_MANAGE_STUDENT_DOCS_MEDIA' : undefined}
      />
      {/* Staff whose session has ended arrive at the public lounge, too. */}
      {mode === 'public' && (
        <View style={styles.offer}>
          <UIText text="This is open to everybody. Families and staff find more once they have signed in." />
          <LuButton onPress={() => router.push('/sign-in?next=/lounge')}>BTN_SIGN_IN</LuButton>
        </View>
      )}
    </>
  )
}
