import notFound from '@/assets/images/not-found.svg'
import { AppLink } from '@/shell/router/AppLink'
import { useWayUp } from '@/shell/router/wayUp'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'
import { Notice } from './Notice'

const useStyles = themed(theme => ({
  way: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: theme.space(6),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('primary.700'),
  },
}))

type GonePanelProps = {
  title?: string
  hint?: string
  /** In place of the page above. */
  way?: { href: string; text: string }
}

/** Stands in for a record that was deleted while somebody had its page open, or a link to it. */
export function GonePanel({
  title = 'This isn’t here any more',
  hint = 'It may have been deleted or withdrawn.',
  way,
}: GonePanelProps) {
  const styles = useStyles()
  const wayUp = useWayUp()
  const { href, text } = way ?? { href: wayUp, text: 'BTN_GO_BACK' }
  return (
    <Notice title={title} hint={hint} picture={<UIImage source={notFound} width={240} height={180} />}>
      {href && (
        <AppLink href={href} style={styles.way}>
          <UIText text={text} weight="semiBold" color="white" />
        </AppLink>
      )}
    </Notice>
  )
}
