import { fireEvent, screen } from '@testing-library/react-native'
import { Linking } from 'react-native'
import { TruncatedMiddleText } from '@/ui/menus/TruncatedMiddleText'
import { renderApp } from '../../../test/render'
import { DetailNote } from './DetailNote'
import { RichText } from './RichText'

test.each([
  ['of 20 characters shows whole', 'Anna-Lena Baumgarten', 'Anna-Lena Baumgarten'],
  ['of 21 loses its middle', 'Anna-Lena Baumgartner', 'Anna-Lena...mgartner'],
  ['keeps no blank at the cut', 'Mia Lou Al von Hohenberg', 'Mia Lou A...ohenberg'],
  ['loses no half of a character', 'Anna-Len🌻🌻🌻🌻🌻Ziegler', 'Anna-Len...Ziegler'],
])('a name %s, and is read out whole', async (_, name, shown) => {
  await renderApp(<TruncatedMiddleText text={name} maxLength={20} />)
  expect(screen.getByText(shown).props['aria-label'] ?? shown).toBe(name)
})

test('on a phone a shortened name tells the whole one to a finger that holds it, and trembles', async () => {
  await renderApp(<TruncatedMiddleText text="Anna-Lena Baumgartner" maxLength={20} />)
  const at = (pageX: number) => ({ nativeEvent: { pageX, pageY: 100 } })
  const name = screen.getByText('Anna-Lena...mgartner')
  await fireEvent(name, 'touchStart', at(100))
  await fireEvent(name, 'touchMove', at(102))
  expect(await screen.findByText('Anna-Lena Baumgartner', undefined, { timeout: 4000 })).toBeTruthy()
})

test('on a phone a formatted text shows its lists, and its links lead out of the app', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined)
  await renderApp(
    <RichText html='<ol><li>Boots<ul><li>warm</li></ul></li><li>Ask <a href="tel:+41445550199">us</a></li></ol>' />,
  )
  const texts = screen.getAllByText(/./, { includeHiddenElements: true }).map(text => text.children[0])
  expect(texts).toEqual(['1.', 'Boots', '•', 'warm', '2.', 'us'])
  await fireEvent.press(screen.getByRole('link', { name: 'us' }))
  expect(openURL).toHaveBeenCalledWith('tel:+41445550199')
})

test('an emoji stands before the head of a notice', async () => {
  await renderApp(
    <>
      <DetailNote description="HINT_REGISTER_CHILD" />
      <DetailNote description="From the kitchen" emoji="🍎" />
    </>,
  )
  expect(screen.getByText('🍎 Please Note!')).toBeTruthy()
  expect(screen.getByText('You will be able to register child 2 only after adding child 1')).toBeTruthy()
})
