import { useIsFocused } from 'expo-router'
import { useEffect, useLayoutEffect, useRef } from 'react'
import type { ScrollViewInstance, ScrollViewProps } from 'react-native'
import { useToday } from '@/ui/basics/useToday'
import { useKept } from './kept'

type Place = {
  day: string
  y: number
  /** Browsers only: the address of the link that had the focus last. */
  link?: string | null
}

/**
 * What the scroll area of a page takes so that whoever returns to the page finds the place where they left it and, in a
 * browser, goes on by keyboard from the link that they followed.
 */
export function useKeptPlace() {
  const area = useRef<ScrollViewInstance>(null)
  const day = useToday()
  const [left, leave] = useKept<Place>('place')
  // Another day has other rows, and is read from its beginning.
  const found = left?.day === day ? left : undefined
  const here = useRef<Omit<Place, 'day'>>(found ?? { y: 0 })
  /** Where to go, as far as the page is long enough yet. Whoever does something meanwhile stays where they are. */
  const aim = useRef<Omit<Place, 'day'>>(found)
  const letGo = () => {
    aim.current = undefined
  }
  function note(change: Partial<Place>) {
    here.current = { ...here.current, ...change }
    leave({ ...here.current, day })
  }

  function approach() {
    if (!aim.current) return
    const { y, link } = aim.current
    area.current?.scrollTo({ y, animated: false })
    if (link && focusLink(area.current as unknown as Element, link)) aim.current = { y }
  }

  // What is known already stands there at once, and nobody sees the page move.
  useLayoutEffect(approach, [])

  // A page that stayed open below another one keeps its place by itself, but loses the focus.
  const isInFront = useIsFocused()
  useEffect(() => {
    const { link } = here.current
    if (isInFront && link && !aim.current) focusLink(area.current as unknown as Element, link)
  }, [isInFront])

  return {
    ref: area,
    scrollEventThrottle: 16,
    onContentSizeChange: approach,
    onScroll({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) {
      // A browser also tells of the end of a scroll when the page has gone.
      if (!area.current) return
      const { y } = contentOffset
      const end = contentSize.height - layoutMeasurement.height
      if (aim.current && Math.abs(y - Math.min(aim.current.y, end)) > 1) letGo()
      if (!aim.current) note({ y })
    },
    onFocus: ({ target }) => note({ link: (target as unknown as Element).getAttribute?.('href') }),
    onTouchStart: letGo,
    onPointerDown: letGo,
    onKeyDown: letGo,
  } satisfies ScrollViewProps & { ref: unknown }
}

/** Whether the link is there. It takes the focus unless that is elsewhere already, such as in the bar above the page. */
function focusLink(area: Element, address: string) {
  const link = area.querySelector?.<HTMLElement>(`a[href="${CSS.escape(address)}"]`)
  const { activeElement } = document
  // The heading has it only for as long as there is no link.
  if (link && (activeElement?.contains(area) || activeElement?.matches('h1'))) link.focus({ preventScroll: true })
  return link != null
}
