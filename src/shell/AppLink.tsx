import { Link } from 'expo-router'
import type { ComponentProps } from 'react'
import { useExtendedRouter } from './useExtendedRouter'

type AppLinkProps = Omit<ComponentProps<typeof Link>, 'href' | 'onPress'> & {
  href: string
  /** What happens beside the navigation. */
  onPress?: () => void
}

/** A link to a screen of the app, which follows the app's rule for pushing. */
export function AppLink({ href, onPress, ...link }: AppLinkProps) {
  const router = useExtendedRouter()
  return (
    <Link
      {...link}
      href={href as never}
      onPress={event => {
        const { metaKey, ctrlKey, shiftKey, altKey, button } = event as unknown as Partial<MouseEvent>
        // A new tab or window is the browser's business.
        if (metaKey || ctrlKey || shiftKey || altKey || button) return
        event.preventDefault()
        router.push(href)
        onPress?.()
      }}
    />
  )
}
