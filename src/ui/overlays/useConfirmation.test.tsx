import { screen, waitFor } from '@testing-library/react-native'
import type { WriteOutcome } from '@/core/api/isRefused'
import { LuButton } from '@/ui/basics/LuButton'
import { renderApp } from '../../../test/render'
import { useConfirmation } from './useConfirmation'

/** Writes that have been sent, each to be answered by the test. */
const writes: { name: string; answer: (outcome: WriteOutcome) => void }[] = []
beforeEach(() => void writes.splice(0))

function Children() {
  const { ask, confirmation } = useConfirmation()
  const remove = (name: string) => new Promise<WriteOutcome>(answer => writes.push({ name, answer }))
  return (
    <>
      {['Mia', 'Noah'].map(name => (
        <LuButton key={name} onPress={() => ask({ title: 'child', about: name, write: () => remove(name) })}>
          {`Delete ${name}`}
        </LuButton>
      ))}
      {confirmation}
    </>
  )
}

const named = (name: string) => screen.getByRole('button', { name })
const yes = () => screen.getByTestId('confirmBtn')
/** Presses as a screen reader does: `fireEvent` would wait until the write has ended. */
const press = (button: ReturnType<typeof yes>) => button.props.onClick({})
const isAsked = (name: string) => screen.queryByText(name) !== null
const waitForWrites = (...names: string[]) => waitFor(() => expect(writes.map(({ name }) => name)).toEqual(names))

test('the question stays while its write runs and when it was refused, and closes when it is done', async () => {
  await renderApp(<Children />)
  press(named('Delete Mia'))
  await screen.findByText('Mia')
  for (const refusal of [{ error: { status: 422 } }, { data: { done: false } }]) {
    press(yes())
    press(yes())
    await waitFor(() => expect(yes()).toBeBusy())
    await waitForWrites('Mia')
    writes.pop()!.answer(refusal)
    await waitFor(() => expect(yes()).not.toBeBusy())
    expect(isAsked('Mia')).toBe(true)
  }
  press(yes())
  await waitForWrites('Mia')
  writes[0]!.answer({ data: null })
  await waitFor(() => expect(isAsked('Mia')).toBe(false))
})

test('who closes a question while its write runs can’t send it again, and keeps the next question', async () => {
  await renderApp(<Children />)
  press(named('Delete Mia'))
  await screen.findByText('Mia')
  press(yes())
  await waitForWrites('Mia')
  press(named('No, Go Back'))
  await waitFor(() => expect(isAsked('Mia')).toBe(false))
  press(named('Delete Mia'))
  await screen.findByText('Mia')
  expect(yes()).toBeBusy()
  press(yes())

  press(named('No, Go Back'))
  await waitFor(() => expect(isAsked('Mia')).toBe(false))
  press(named('Delete Noah'))
  await screen.findByText('Noah')
  writes[0]!.answer({ data: null })
  await new Promise(done => setTimeout(done, 50))
  expect(isAsked('Noah')).toBe(true)
  press(yes())
  await waitForWrites('Mia', 'Noah')
})
