import rotateLeft from 'lucide/dist/esm/icons/rotate-ccw.mjs'
import { ScrollView } from 'react-native'
import notFound from '@/assets/images/not-found.svg'
import { AppLink } from '@/shell/router/AppLink'
import { PageTitle } from '@/shell/router/PageTitle'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { useToEdge } from '@/ui/layout/useToEdge'
import { useResponsiveValue } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    padding: theme.space(6),
    backgroundColor: theme.color('primary.100'),
  },
  home: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(2),
    minHeight: 48,
    paddingHorizontal: theme.space(6),
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('primary.700'),
  },
}))

/** Answers every address that no screen has. */
export function Unmatched() {
  const styles = useStyles()
  const size = useResponsiveValue({ base: 240, sm: 400 })
  return (
    <ScrollView style={useToEdge('primary.100', 'Left', 'Right', 'Bottom')} contentContainerStyle={styles.page}>
      <PageTitle>LABEL_YOU_MUSNT_BE_HERE</PageTitle>
      <UIText text="LABEL_YOU_MUSNT_BE_HERE" heading={1} size={32} weight="bold" align="center" />
      <UIImage source={notFound} width={size} height={size * 0.75} />
      <AppLink href="/" style={styles.home}>
        <LuIcon name={rotateLeft} color="white" />
        <UIText text="BTN_GO_HOME" weight="semiBold" color="white" />
      </AppLink>
    </ScrollView>
  )
}
