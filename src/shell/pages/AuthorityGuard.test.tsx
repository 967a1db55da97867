import { screen, userEvent } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { Text } from 'react-native'
import { guarded } from '@/shell/pages/guarded'
import { renderApp } from '../../../test/render'
import { AuthorityGuard } from './AuthorityGuard'

jest.mock('@/shell/router/useExtendedRouter', () => ({ useExtendedRouter: () => ({ push: jest.fn() }) }))

const refused = 'You are not authorized'
const page = <Text>The page</Text>

const school = (role: string, ...modules: Record<string, boolean>[]) => ({
  'GET /authenticated': { json: { authenticated: true } },
  'GET /users/current': { json: { user: { _id: 'me', role: { name: role }, profile: {} } } },
  'GET /permission_set/access_matrices': {
    json: {
      permission_set: {
        permissions: modules.map(actions => ({
          actions: Object.entries(actions).map(([name, enabled]) => ({ name, enabled })),
        })),
      },
    },
  },
})

type Tests = Omit<ComponentProps<typeof AuthorityGuard>, 'children'>

test.each<[string, Tests, string, Record<string, boolean>[], boolean]>([
  ['any one of two tests', { roleType: 'internal', actions: ['qr.view'] }, 'parent', [{ 'qr.view': true }], true],
  ['neither of two tests', { roleType: 'internal', actions: ['qr.view'] }, 'parent', [{ 'qr.view': false }], false],
  ['an empty list of actions', { actions: [] }, 'guest_user', [], true],
  ['no test at all', {}, 'super_admin', [], false],
  ['a class that nobody knows', { roleType: 'constructor' as never }, 'admin', [], false],
  ['a role by name', { roles: ['teacher'] }, 'teacher', [], true],
  [
    'an action that a later module takes back',
    { actions: ['a.b'] },
    'admin',
    [{ 'a.b': true }, { 'a.b': false }],
    false,
  ],
])('%s', async (_, tests, role, modules, isAdmitted) => {
  await renderApp(<AuthorityGuard {...tests}>{page}</AuthorityGuard>, school(role, ...modules))
  expect(await screen.findByText(isAdmitted ? 'The page' : refused)).toBeTruthy()
})

test('guards inside one another must all admit, and without an answer about the rights nobody is refused', async () => {
  const Page = guarded(() => page, { roleType: 'internal' }, { actions: ['attendance.view'] })
  const answers: Parameters<typeof renderApp>[1] = school('teacher', { 'attendance.view': true })
  const rights = 'GET /permission_set/access_matrices'
  const { [rights]: known } = answers
  answers[rights] = { status: 500 }
  await renderApp(<Page />, answers)
  const retry = await screen.findByText('Try Again')
  expect(screen.queryByText(refused)).toBeNull()

  answers[rights] = known!
  await userEvent.press(retry)
  expect(await screen.findByText('The page')).toBeTruthy()
})

test('nobody is refused either before the school has said who they are', async () => {
  const answers = { ...school('teacher'), 'GET /users/current': { status: 500 } }
  await renderApp(<AuthorityGuard roleType="internal">{page}</AuthorityGuard>, answers)
  expect(await screen.findByText('Try Again')).toBeTruthy()
})

test('a refusal to tell the rights is an answer, too', async () => {
  const answers = { ...school('teacher'), 'GET /permission_set/access_matrices': { status: 403 } }
  await renderApp(<AuthorityGuard actions={['attendance.view']}>{page}</AuthorityGuard>, answers)
  expect(await screen.findByText(refused)).toBeTruthy()
})

test('whoever isn’t signed in is told so', async () => {
  await renderApp(<AuthorityGuard authenticated>{page}</AuthorityGuard>, {
    'GET /authenticated': { json: { authenticated: false } },
  })
  expect(await screen.findByText('You are not signed in.')).toBeTruthy()
  expect(screen.getByText('Sign In')).toBeTruthy()
})
