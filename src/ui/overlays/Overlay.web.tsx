import {
  type CSSProperties,
  type MouseEvent,
  type SyntheticEvent,
  useId,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { createPortal } from 'react-dom'
import { StyleSheet } from 'react-native'
import { translate } from '@/core/texts/translate'
import { veils } from '@/ui/theme/veils'
import { LayerScope } from './LayerScope'
import { openLayer, pageContainer } from './layers'
import type { OverlayProps } from './Overlay.types'

const positions = {
  center: { alignItems: 'center', justifyContent: 'center' },
  right: { alignItems: 'stretch', justifyContent: 'flex-end' },
  bottom: { alignItems: 'flex-end', justifyContent: 'center' },
  free: {},
} satisfies Record<string, CSSProperties>

const look = `
  @keyframes layer-appears { from { opacity: 0 } }
  @keyframes layer-grows { from { transform: scale(0.97) } }
  @keyframes layer-from-right { from { transform: translateX(64px) } }
  @keyframes layer-from-below { from { transform: translateY(64px) } }
  @media (forced-colors: active) {
    [data-layer] > * { outline: 1px solid }
  }
  @media (prefers-reduced-motion: no-preference) {
    [data-layer] { animation: layer-appears 140ms ease-out }
    [data-layer='center'] > * { animation: layer-grows 140ms ease-out }
    [data-layer='right'] > * { animation: layer-from-right 200ms ease-out }
    [data-layer='bottom'] > * { animation: layer-from-below 200ms ease-out }
  }
`

/** What every dialog, side panel, sheet, menu and popover lies on: it covers the page and keeps the focus. */
export function Overlay({ isOpen, ...layer }: OverlayProps) {
  return isOpen ? <Layer {...layer} /> : null
}

function Layer({
  onClose,
  onEscape = onClose,
  onBack = onEscape,
  keepsOnPressOutside,
  label,
  role = 'dialog',
  at = 'center',
  veil = 'dim',
  veilStyle,
  children,
}: Omit<OverlayProps, 'isOpen'>) {
  const element = useRef<HTMLDivElement>(null)
  const headingId = useId()
  const [asked] = useState(() => document.activeElement)
  const ways = useRef({ onClose, onEscape, onBack })
  const beganOutside = useRef(false)
  const isPressed = useRef(false)
  useLayoutEffect(() => {
    ways.current = { onClose, onEscape, onBack }
  })
  // A layer without a name of its own goes by its heading.
  useLayoutEffect(() => {
    const heading = element.current!.querySelector('h1, h2, h3')
    if (label || !heading) return
    heading.id ||= headingId
    element.current!.setAttribute('aria-labelledby', heading.id)
  }, [label, headingId])
  useLayoutEffect(() => {
    const own = {
      close: () => ways.current.onClose?.(),
      get escape() {
        return ways.current.onEscape
      },
      get back() {
        return ways.current.onBack
      },
    }
    return openLayer(element.current!, own, asked)
  }, [asked])

  return createPortal(
    <>
      <style href="layers" precedence="medium">
        {look}
      </style>
      {/* biome-ignore lint/a11y/useAriaPropsSupportedByRole: every role that a layer can have takes a name */}
      {/* biome-ignore lint/a11y/noStaticElementInteractions: it always has a role */}
      <div
        ref={element}
        data-layer={at}
        role={role}
        aria-label={label && translate(label)}
        tabIndex={-1}
        // A press that only ends outside, such as one that selects text, closes nothing.
        onPointerDown={event => {
          beganOutside.current = event.target === element.current
        }}
        // The second press of a double press was meant for the button that has opened the layer.
        onClickCapture={(event: MouseEvent) => {
          if (event.detail < 2) isPressed.current = true
          if (isPressed.current) return
          event.preventDefault()
          event.stopPropagation()
        }}
        onClick={(event: MouseEvent) => {
          event.stopPropagation()
          if (beganOutside.current && event.target === element.current && !keepsOnPressOutside) onEscape?.()
        }}
        // Whatever the layer was opened from must not take its keys and presses for its own.
        onKeyDown={stop}
        style={{
          position: 'fixed',
          inset: 0,
          display: 'flex',
          outline: 'none',
          backgroundColor: veils[veil],
          ...positions[at],
          ...(StyleSheet.flatten(veilStyle) as CSSProperties),
        }}
      >
        <LayerScope name={label ? { 'aria-label': translate(label) } : { 'aria-labelledby': headingId }}>
          {children}
        </LayerScope>
      </div>
    </>,
    pageContainer('layers'),
  )
}

const stop = (event: SyntheticEvent) => event.stopPropagation()
