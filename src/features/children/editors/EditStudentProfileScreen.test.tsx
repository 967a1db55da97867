import { setTimeout as pause } from 'node:timers/promises'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderApp } from '../../../../test/render'
import EditStudentProfileScreen from './EditStudentProfileScreen'

jest.mock('expo-router', () => ({ useLocalSearchParams: () => ({ childId: '1' }), useNavigation: () => ({}) }))

const profile = {
  first_name: 'Ida',
  last_name: 'Brunner',
  dob: '2024-03-24',
  stage: 'toddler',
  gender: 'neither of those on offer',
  favourite_song: 'a field that this app doesn’t know',
}

async function openEditor(basic_profile: object, role = 'parent', answer = { done: true }) {
  const close = jest.fn()
  const { sent } = await renderApp(<EditStudentProfileScreen onCancel={close} />, {
    'GET /authenticated': { json: { authenticated: true } },
    'GET /users/current': { json: { user: { _id: 'me', role: { name: role }, profile: {} } } },
    'GET /permission_set/access_matrices': { json: { permission_set: { permissions: [] } } },
    'GET /children/1': { json: { child: { _id: '1', basic_profile } } },
    'PUT /children/1': { json: answer },
  })
  await screen.findByText('Save')
  const saves = () => sent.filter(({ method }) => method === 'PUT').map(({ body }) => body)
  return { close, saves }
}

test('what the form has no field or no choice for is saved as it was', async () => {
  const { close, saves } = await openEditor(profile)
  expect(screen.queryByRole('button', { name: 'School Leaving Date' })).toBeNull()
  await fireEvent.press(screen.getByText('Save'))
  await waitFor(() => expect(close).toHaveBeenCalled())
  expect(saves()).toEqual([{ child: { basic_profile: profile } }])
})

test('without a date of birth nothing is saved, and its field says why', async () => {
  const { close, saves } = await openEditor({ ...profile, dob: undefined })
  await fireEvent.press(screen.getByText('Save'))
  await screen.findByText('This field is required')
  expect(saves()).toEqual([])
  expect(close).not.toHaveBeenCalled()
})

test('a save that the school refuses leaves the editor open', async () => {
  const { close, saves } = await openEditor(profile, 'parent', { done: false })
  await fireEvent.press(screen.getByText('Save'))
  await waitFor(() => expect(saves()).toHaveLength(1))
  await pause(50)
  expect(close).not.toHaveBeenCalled()
})

test('an administrator sets a child’s last day, which comes after the first', async () => {
  const newcomer = { ...profile, start_date: '2099-03-01' }
  const { close, saves } = await openEditor(newcomer, 'admin')
  await fireEvent.press(await screen.findByRole('button', { name: 'School Leaving Date' }))
  await fireEvent.press(screen.getByRole('button', { name: / 2 March 2099/ }))
  await fireEvent.press(screen.getByRole('button', { name: / 1 March 2099/ }))
  await fireEvent.press(screen.getByText('OKAY'))
  await fireEvent.press(screen.getByText('Save'))
  await waitFor(() => expect(close).toHaveBeenCalled())
  expect(saves()).toEqual([{ child: { basic_profile: { ...newcomer, school_leaving_date: '2099-03-02' } } }])
})
