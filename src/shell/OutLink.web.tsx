import { UIText } from '@/ui/UIText'

/** A link in running text to a page outside the app. */
export function OutLink({ href, children }: { href?: string; children: string }) {
  return (
    <UIText
      size={12}
      weight="semiBold"
      color="primary.500"
      {...{ href, hrefAttrs: { target: '_blank', rel: 'noopener' } }}
    >
      {children}
    </UIText>
  )
}
