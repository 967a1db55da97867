import { fireEvent, screen } from '@testing-library/react-native'
import axe from 'axe-core'
import { View } from 'react-native'
import { renderApp } from '../../../test/render'
import { AcronymLogo } from './AcronymLogo'
import { initial } from './initial'
import { RoomGroup } from './RoomGroup'
import { StudentInfoCard } from './StudentInfoCard'
import { UIProfileCard } from './UIProfileCard'

test.each([
  ['an e-mail address alone', { email: 'eva@oakvane.test', ageGroup: 'Nido', relation: 'Mother' }, 'eva@oakvane.test'],
  ['age group and room', { name: 'Mia', ageGroup: 'Nido', primaryRoom: 'Foxes' }, 'Nido | Foxes'],
  ['the name without a room', { name: 'Mia', ageGroup: 'Nido', relation: 'Sibling' }, 'Nido | Mia | Sibling'],
  ['that there is neither', { ageGroup: 'Nido' }, 'Nido | NA'],
])('the second line of a card tells %s', async (_, about, line) => {
  await renderApp(<UIProfileCard id="1" {...about} />)
  expect(screen.getByText(line)).toBeTruthy()
  expect(screen.queryByTestId('closeIcon')).toBeNull()
})

test('a chosen room is taken back by its name', async () => {
  const deselect = jest.fn()
  await renderApp(<UIProfileCard id="foxes" room={{ name: 'Foxes' }} email=" " onDeselect={deselect} />)
  await fireEvent.press(screen.getByRole('button', { name: 'Remove Foxes' }))
  expect(deselect).toHaveBeenCalledWith('foxes')
})

test('a child’s rooms show two badges and how many more there are, and open as a list', async () => {
  await renderApp(<RoomGroup rooms={[{ name: 'Foxes' }, { name: 'Atelier', primary: true }, { name: 'LABEL_NIDO' }]} />)
  expect(screen.getByText('Atelier (Default)')).toBeTruthy()
  expect(screen.getByText('+1', { includeHiddenElements: true })).toBeTruthy()
  await fireEvent.press(screen.getByRole('button'))
  expect(screen.getAllByTestId('roomSelect')).toHaveLength(3)
  expect(screen.getByText('Nido')).toBeTruthy()
})

test('a child in a list is told by its phone, else by stage and age', async () => {
  await renderApp(
    <>
      <StudentInfoCard name="Mia" stage="toddler" dob="2999-01-01" />
      <StudentInfoCard name="Leni" stage="nido" dob="2999-01-01" phone="+41445550199" />
    </>,
  )
  expect(screen.getByText('Toddler (Unborn)')).toBeTruthy()
  expect(screen.getByText('+41 44 555 01 99')).toBeTruthy()
  expect(screen.queryByText(/Nido/)).toBeNull()
})

test('one character stands for a name, however many parts it is made of', () => {
  const names = ['élan', ' mia', '🦊 Foxes', '👩🏽‍👧 Eva & Mia', '🇨🇭 Bern', 'E\u0301lan', '']
  expect(names.map(initial)).toEqual(['É', 'M', '🦊', '👩🏽‍👧', '🇨🇭', 'E\u0301', ''])
})

test('every badge has the first letter of what it stands for, in a colour that reads', async () => {
  const names = ['LABEL_NIDO', 'Elm', 'Elementary', 'Birch', 'Oak', 'Nido', ...'ABCDEFGHIJKLMNOPQRSTUVWXYZ']
  await renderApp(
    <View>
      {names.map(name => (
        <AcronymLogo key={name} text={name} testID={name} />
      ))}
    </View>,
  )
  const { Color, getContrast } = (axe as unknown as { commons: { color: AxeColors } }).commons.color
  const colorOf = (text: string) => new Color().parseString(text)
  for (const name of names) {
    const badge = screen.getByTestId(name, { includeHiddenElements: true })
    const letter = badge.children[0] as typeof badge
    const style = (of: typeof badge) => Object.assign({}, ...[of.props.style].flat(9))
    expect(letter.children).toEqual([name.replace('LABEL_', '').charAt(0)])
    const contrast = getContrast(colorOf(style(badge).backgroundColor), colorOf(style(letter).color))
    expect({ name, reads: contrast >= 4.5 }).toEqual({ name, reads: true })
  }
})

type AxeColor = { parseString: (text: string) => AxeColor }
type AxeColors = { Color: new () => AxeColor; getContrast: (ground: AxeColor, text: AxeColor) => number }
