import { fireEvent, screen } from '@testing-library/react-native'
import { Field, Form } from 'react-final-form'
import { LuButton } from '@/ui/basics/LuButton'
import { DropDownSelector } from '@/ui/menus/DropDownSelector'
import { LuGridMenu } from '@/ui/menus/LuGridMenu'
import { LuMenu } from '@/ui/menus/LuMenu'
import type { TriggerProps } from '@/ui/menus/Popup'
import { StatusMenu } from '@/ui/menus/StatusMenu'
import { LuHealthPopover } from '@/ui/people/LuHealthPopover'
import { pressBackKey, renderApp } from '../../../test/render'
import { LuDropdown } from './LuDropdown'
import { LuValidationField } from './LuValidationField'

const trigger = (props: TriggerProps) => <LuButton {...props}>Open</LuButton>
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))

test('a menu without items is not there, unless it is asked to be', async () => {
  await renderApp(<LuMenu items={[]} trigger={trigger} />)
  expect(screen.queryByText('Open')).toBeNull()
  await renderApp(<LuMenu items={[]} showIfEmpty trigger={trigger} />)
  expect(screen.getByText('Open')).toBeTruthy()
})

test('a selector names what holds, and reports the position of what is chosen', async () => {
  const choose = jest.fn()
  const items = [{ name: 'LABEL_DAILY' }, { name: 'LABEL_WEEKLY' }]
  await renderApp(<DropDownSelector items={items} activeFilterIndexes={[1]} onPress={choose} />)
  await press('Weekly')
  await fireEvent.press(screen.getByTestId('LABEL_DAILY'))
  expect(choose).toHaveBeenCalledWith([0])
  expect(screen.queryByTestId('LABEL_DAILY')).toBeNull()
})

test('a state is chosen from those that may follow, also the one that holds; without any it only shows', async () => {
  const change = jest.fn()
  const items = [{ label: 'LABEL_JOINED', value: 'joined' }]
  await renderApp(<StatusMenu items={items} value="joined" triggerChild="Joined" onChange={change} />)
  await fireEvent.press(screen.getByTestId('statusMenuTrigger'))
  expect(screen.getByText('Status')).toBeTruthy()
  await fireEvent.press(screen.getByTestId('joinedItem'))
  expect(change).toHaveBeenCalledWith('joined')

  await renderApp(<StatusMenu items={[]} triggerChild="Left" />)
  await fireEvent.press(screen.getByText('Left'))
  expect(screen.queryByText('Status')).toBeNull()
})

test('tiles keep the places that the menu gives them, whatever is left out', async () => {
  const items = ['LABEL_DAILY', 'LABEL_WEEKLY', 'LABEL_MONTHLY', 'LABEL_YEARLY'].map(name => ({ name }))
  await renderApp(
    <LuGridMenu items={[items[0]!, { key: 'gap', Component: () => null }, ...items.slice(1)]} trigger={trigger} />,
  )
  await press('Open')
  const margins = screen.getAllByRole('menuitem').map(tile => {
    const { marginLeft, marginTop } = Object.assign({}, ...[tile.props.style].flat(9))
    return [tile.props.testID, marginLeft, marginTop]
  })
  expect(margins).toEqual([
    ['Daily', 0, 0],
    ['Weekly', 4, 0],
    ['Monthly', 0, 4],
    ['Yearly', 4, 4],
  ])
})

test('a dropdown in a form asks for its value once its list has closed without a choice', async () => {
  await renderApp(
    <Form onSubmit={() => {}}>
      {() => (
        <Field name="group" validate={value => (value ? undefined : 'ERROR_REQUIRED')}>
          {({ input, meta }) => (
            <LuValidationField fieldMeta={meta}>
              <LuDropdown {...input} label="LABEL_GROUP" items={[{ name: 'Foxes', value: 7 }]} />
            </LuValidationField>
          )}
        </Field>
      )}
    </Form>,
  )
  await press('Group')
  expect(screen.queryByText('This field is required')).toBeNull()
  await pressBackKey('Foxes')
  expect(screen.getByText('This field is required')).toBeTruthy()
  await press('Group')
  await fireEvent.press(screen.getByRole('option', { name: 'Foxes' }))
  expect(screen.getByDisplayValue('Foxes')).toBeTruthy()
  expect(screen.queryByText('This field is required')).toBeNull()
})

test('health concerns read as one sentence', async () => {
  await renderApp(<LuHealthPopover healthCategories={['Asthma', 'Nuts', 'Lactose']} trigger={trigger} />)
  await press('Open')
  for (const name of ['Asthma,', 'Nuts,', 'Lactose']) expect(screen.getByText(name)).toBeTruthy()
})
