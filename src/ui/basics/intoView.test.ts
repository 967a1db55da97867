import { TextInput } from 'react-native'
import { faulty, showFault, showField } from './intoView'

const at = (top: number, height: number) => ({ getBoundingClientRect: () => ({ top, bottom: top + height }) })

const openPage = () => ({ ...at(72, 436), scrollTop: 100, scrollTo: jest.fn() })

test.each([
  ['behind the lower edge comes up, with the line for its error', 480, 48, [[{ y: 152 }]]],
  ['in view stays', 400, 48, []],
  ['above comes down, with its label', 0, 48, [[{ y: 0 }]]],
  ['higher than its page begins at the top', 120, 600, [[{ y: 116 }]]],
])('a field %s', (_, top, height, calls) => {
  const page = openPage()
  const field = { ...at(top, height), parentElement: { parentElement: page } }
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(field as never)
  showField()
  expect(page.scrollTo.mock.calls).toEqual(calls)
})

test('a form leads to its first error, and leaves the page below its dialog where it is', () => {
  const [dialog, page] = [openPage(), openPage()]
  const modal = { nodeName: 'RN:ModalHostView', parentElement: page }
  const faults = [480, 600].map(top => ({ id: faulty, ...at(top, 48), parentElement: dialog as object }))
  const form = { children: [{ children: [{}] }, { children: faults }] }
  showFault(form as never)
  expect(dialog.scrollTo.mock.calls).toEqual([[{ y: 152 }]])

  faults[0]!.parentElement = modal
  showFault(form as never)
  expect(page.scrollTo).not.toHaveBeenCalled()
})
