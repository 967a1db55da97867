import { render } from '@testing-library/react-native'
import type { ReactElement, ReactNode } from 'react'
import { Provider } from 'react-redux'
import { useAuthorityRequests } from '@/shell/useUserAuthority'
import { type Answer, opened, openStore } from './school'

// The tests wait for what appears, as a person does; React need not be told when something may change.
beforeEach(() => Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }))

/** Draws a part of the app as the frame would, over a school of a few lines. */
export async function renderApp(ui: ReactElement, answers: Record<string, Answer> = {}) {
  const school = openStore(answers)
  const { unmount } = await render(
    <Provider store={school.store}>
      <Frame>{ui}</Frame>
    </Provider>,
  )
  opened.push(unmount)
  return school
}

function Frame({ children }: { children: ReactNode }) {
  useAuthorityRequests()
  return children
}
