import { useLocalSearchParams } from 'expo-router'
import { RefreshControl, View } from 'react-native'
import { baseApi } from '@/core/api/baseApi'
import { useAppDispatch } from '@/core/store/createStore'
import { PageTitle } from '@/shell/router/PageTitle'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useKeptPlace } from '@/shell/router/useKeptPlace'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import { PageScroll } from '@/ui/basics/PageScroll'
import { UIText } from '@/ui/basics/UIText'
import { HeaderBanner } from '@/ui/layout/HeaderBanner'
import { themed } from '@/ui/theme/theme'
import { Lounge } from './Lounge'

const useStyles = themed(theme => ({
  page: { flexGrow: 1, backgroundColor: theme.color('white') },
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

/** The school's photos, films and papers: one's own, what a link shows, or what is open to everybody. */
export default function LoungeScreen() {
  const styles = useStyles()
  const dispatch = useAppDispatch()
  const { isAuthenticated } = useUserAuthority()
  const isOnLink = useLocalSearchParams().mode === 'shares'
  const mode = isOnLink ? 'shares' : isAuthenticated ? 'private' : 'public'
  const readAgain = () => void dispatch(baseApi.util.invalidateTags(['LoungeAsset', 'LoungeFolder']))

  return (
    <PageScroll
      {...useKeptPlace()}
      contentContainerStyle={styles.page}
      refreshControl={<RefreshControl refreshing={false} onRefresh={readAgain} />}
    >
      <PageTitle>LABEL_LOUNGE</PageTitle>
      <HeaderBanner
        title="LABEL_LOUNGE"
        description={mode === 'private' ? 'HINT_MANAGE_STUDENT_DOCS_MEDIA' : undefined}
      />
      {mode === 'public' && <SignInOffer />}
      <Lounge mode={mode} />
    </PageScroll>
  )
}

/** Staff whose session has ended arrive at the public lounge, too. */
function SignInOffer() {
  const styles = useStyles()
  const router = useExtendedRouter()
  return (
    <View style={styles.offer}>
      <UIText text="This is open to everybody. Families and staff find more once they have signed in." />
      <LuButton onPress={() => router.push('/sign-in')}>BTN_SIGN_IN</LuButton>
    </View>
  )
}
