import { fireEvent, screen } from '@testing-library/react-native'
import type { DialogProps } from '@/shell/frame/modalStack'
import { renderApp } from '../../../../test/render'
import NewLeadModal from './NewLeadModal'

const mockPush = jest.fn()
jest.mock('@/shell/router/useExtendedRouter', () => ({ useExtendedRouter: () => ({ push: mockPush }) }))

const grace = { _id: 'row', ref_id: 'grace', name: 'Grace Whitfield', official_email: 'grace@example.test' }

test('the office fills in the form for one of its teachers, or for nobody whom it knows', async () => {
  const closeModal = jest.fn()
  const modal = { closeModal } as unknown as DialogProps<'NewLeadModal'>['modal']
  await renderApp(<NewLeadModal modal={modal} />, {
    'GET /manifest': { json: { name: 'OAKVANE' } },
    'GET /teachers': { json: { users: [grace], meta: { total: 1 } } },
  })
  await screen.findByText(/Oakvane employee/)
  await fireEvent.press(screen.getByRole('button', { name: 'Employee' }))
  await fireEvent.press(await screen.findByRole('button', { name: /Teachers/ }))
  await fireEvent.changeText(await screen.findByPlaceholderText('Search for Teachers'), 'gra')
  await fireEvent.press(await screen.findByRole('button', { name: /Grace Whitfield/ }))
  await screen.findByText('Teacher')
  await fireEvent.press(screen.getByText('Proceed'))
  expect(mockPush).toHaveBeenLastCalledWith('/leads/form?init=true&userId=grace')

  await fireEvent.press(screen.getByRole('button', { name: 'Remove Grace Whitfield' }))
  await screen.findByText('General')
  await fireEvent.press(screen.getByText('Proceed'))
  expect(mockPush).toHaveBeenLastCalledWith('/leads/form?init=true')
  expect(closeModal).toHaveBeenCalledTimes(2)
})
