import { useState } from 'react'
import { fonts, useTheme } from '@/ui/theme/theme'

/** The first stop of the Tab key, to be seen only there: past the bars to the page itself, the element "page". */
export function SkipLink() {
  const theme = useTheme()
  const [hasFocus, setFocus] = useState(false)
  return (
    // biome-ignore lint/a11y/useValidAnchor: it leads somewhere, only not to another address
    <a
      href="#page"
      onClick={event => {
        event.preventDefault()
        document.getElementById('page')?.focus()
      }}
      onFocus={() => setFocus(true)}
      onBlur={() => setFocus(false)}
      style={{
        position: 'absolute',
        top: 8,
        left: 8,
        zIndex: 3,
        padding: '12px 20px',
        borderRadius: theme.radius.md,
        backgroundColor: theme.color('white'),
        color: theme.color('primary.700'),
        fontFamily: fonts.semiBold,
        fontSize: 14,
        ...(hasFocus ? (theme.shadow(3) as object) : { transform: 'translateY(-100vh)' }),
      }}
    >
      Skip to content
    </a>
  )
}
