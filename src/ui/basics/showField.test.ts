import { TextInput } from 'react-native'
import { showField } from './showField'

const at = (top: number, height: number) => ({ getBoundingClientRect: () => ({ top, bottom: top + height }) })

test.each([
  ['behind the edge comes up, with the line for its error', 480, 48, [[{ y: 152 }]]],
  ['in view stays', 400, 48, []],
  ['higher than its page begins at the top', 90, 600, [[{ y: 118 }]]],
])('a field %s', (_, top, height, calls) => {
  const page = { ...at(72, 436), scrollTop: 100, scrollTo: jest.fn() }
  const field = { ...at(top, height), parentElement: { parentElement: page } }
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(field as never)
  showField()
  expect(page.scrollTo.mock.calls).toEqual(calls)

  // In a dialog that was opened from the page.
  page.scrollTo.mockClear()
  field.parentElement = { nodeName: 'RN:ModalHostView', parentElement: page } as never
  showField()
  expect(page.scrollTo).not.toHaveBeenCalled()
})
