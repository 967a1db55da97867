import { configure, fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactElement, ReactNode } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import type { TestInstance } from 'test-renderer'
import { useAuthorityRequests } from '@/shell/session/useUserAuthority'
import { opened, openStore } from './school'

// A busy machine takes its time to draw something for the first time.
configure({ asyncUtilTimeout: 60_000 })

// The tests wait for what appears, as a person does; React need not be told when something may change.
beforeEach(() => Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }))

const phone = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
}

/** Draws a part of the app as the frame would, over a school of a few lines. */
export async function renderApp(ui: ReactElement, answers: Parameters<typeof openStore>[0] = {}) {
  const school = openStore(answers)
  const { unmount } = await render(
    <Provider store={school.store}>
      <SafeAreaProvider initialMetrics={phone}>
        <Frame>{ui}</Frame>
      </SafeAreaProvider>
    </Provider>,
  )
  opened.push(unmount)
  return school
}

function Frame({ children }: { children: ReactNode }) {
  useAuthorityRequests()
  return children
}

/** What a phone's back key does to the layer in which a text stands. */
export async function pressBackKey(inside: string | RegExp) {
  let element: TestInstance | null = screen.getByText(inside)
  while (element && element.type !== 'Modal') element = element.parent
  await fireEvent(element!, 'requestClose')
}
