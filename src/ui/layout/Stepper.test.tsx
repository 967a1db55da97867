import { renderRouter, screen, testRouter } from 'expo-router/testing-library'
import { Text } from 'react-native'
import { Stepper } from './Stepper'
import { useParentPathname } from './useParentPathname'

const steps = [
  { label: 'General Information', path: '/children/add' },
  { label: 'Health Concerns', path: '/children/add/health' },
  { label: 'Schedules', path: '/children/add/schedules' },
]
const Page = () => <Text>{`${useParentPathname()} and ${useParentPathname(2)}`}</Text>

test('the stepper shows where in the form the page stands, under whatever path the form lies', async () => {
  await renderRouter(
    {
      'form/children/add/_layout': () => <Stepper steps={steps} />,
      'form/children/add/index': Page,
      'form/children/add/health': Page,
      'form/children/add/extras': Page,
    },
    { initialUrl: '/form/children/add' },
  )
  const current = () => screen.queryByRole('listitem', { selected: true })
  expect(current()).toHaveTextContent(/General Information/)

  await testRouter.push('/form/children/add/health')
  expect(current()).toHaveTextContent(/Health Concerns/)
  screen.getByText('/form/children/add and /form/children')

  await testRouter.push('/form/children/add/extras')
  expect(current()).toBeNull()
})
