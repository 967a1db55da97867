import { screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { customTheme } from '@/ui/theme/theme'
import { renderApp } from '../../test/render'
import { AuthProfileSvg } from './AuthProfileSvg'
import { BabySvg } from './BabySvg'
import { EventIconSvg } from './EventIconSvg'
import { FolderSvg } from './FolderSvg'
import { LandscapeSvg } from './LandscapeSvg'
import { LongTermMealSvg } from './LongTermMealSvg'
import { MealCalendarSvg } from './MealCalendarSvg'
import { PaperSvg } from './PaperSvg'
import { SpecificDaysMealSvg } from './SpecificDaysMealSvg'
import { StopOrderingMealSvg } from './StopOrderingMealSvg'

// The elements as a browser has them keep their colours as they are given.
jest.mock('@/ui/theme/drawing', () => jest.requireActual('@/ui/theme/drawing.web'))

type Element = { props: Record<string, unknown>; children: (Element | string)[] | null }

/** Every colour that is painted, once. */
function painted() {
  const colors = new Set<unknown>()
  const collect = (element: Element | string) => {
    if (typeof element === 'string') return
    const { fill, stroke } = element.props
    for (const color of [fill, stroke]) if (color && color !== 'none') colors.add(color)
    element.children?.forEach(collect)
  }
  collect(screen.toJSON() as unknown as Element)
  return [...colors].sort()
}

const [white64, cream, red] = (['white64', 'secondary.50', 'error.500'] as const).map(customTheme.color)

test.each<[name: string, Drawing: ComponentType, fixed: unknown[], tenant: string[]]>([
  ['specific days', SpecificDaysMealSvg, ['#FFFFFF'], ['tenant 300', 'tenant 50']],
  ['long term', LongTermMealSvg, [cream, 'white'], ['tenant 300', 'tenant 50']],
  ['stop ordering', StopOrderingMealSvg, [red, white64, 'white'], ['tenant 300', 'tenant 50']],
  ['calendar', MealCalendarSvg, [], ['tenant 500']],
  ['folder', FolderSvg, ['#263238', '#37474F', '#455A64', '#DBDBDB', '#EBEBEB', 'black', 'white'], ['tenant 300']],
  ['picture', LandscapeSvg, ['white'], ['tenant 300', 'tenant 50']],
  ['paper', PaperSvg, ['white'], ['tenant 300', 'tenant 50', 'tenant 500']],
  ['baby', BabySvg, [], ['tenant 50', 'tenant 500']],
  ['profile', AuthProfileSvg, ['#F5F6FA'], ['tenant 500']],
  ['event', EventIconSvg, ['#37474F', '#455A64', '#A6A6A6', 'black', 'white'], ['tenant 500']],
])('the drawing for %s leaves out what the tenant has no colour for', async (_, Drawing, fixed, tenant) => {
  await renderApp(<Drawing />)
  expect(painted()).toEqual([...fixed].sort())
  // A palette without the shades 100 and 200, which some of the drawings use.
  const primary = { 50: 'tenant 50', 300: 'tenant 300', 500: 'tenant 500' }
  await renderApp(<Drawing />, { 'GET /manifest': { json: { icons: [], links: [], theme: { primary } } } })
  await waitFor(() => expect(painted()).toEqual([...fixed, ...tenant].sort()))
})
