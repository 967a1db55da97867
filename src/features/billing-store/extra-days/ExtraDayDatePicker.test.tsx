import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { Form } from 'react-final-form'
import type { CareValues } from '@/features/billing-store/parts/careForm'
import { LuButton } from '@/ui/basics/LuButton'
import { FormArea } from '@/ui/entries/FormArea'
import { SendButton } from '@/ui/entries/SendButton'
import { renderApp } from '../../../../test/render'
import type { Answer, Sent } from '../../../../test/school'
import { ExtraDayDatePicker } from './ExtraDayDatePicker'

// A Monday. Only the date stands still.
const timers = ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'setImmediate', 'clearImmediate'] as const
const others = ['nextTick', 'queueMicrotask', 'performance', 'requestAnimationFrame', 'cancelAnimationFrame'] as const
beforeEach(() => void jest.useFakeTimers({ now: new Date('2026-03-02T12:00'), doNotFake: [...timers, ...others] }))
afterEach(() => void jest.useRealTimers())

const named = (_id: string, age_group_id: string, start_date?: string) => ({
  _id,
  age_group_id,
  basic_profile: { first_name: _id, start_date },
})
const stages = [
  { _id: 'small', name: 'nido' },
  { _id: 'big', name: 'primary' },
]
const hours = { start_end_time: { start_time: '08:00', end_time: '12:00' } }

/** The picker in a form for two children. Each day that is asked for waits until the test answers. */
async function openPicker(editDate?: string) {
  const asked = new Map<string, (answer: Answer) => void>()
  const ask = ({ path, query }: Sent) =>
    new Promise<Answer>(answer => asked.set(`${path.split('/')[2]} ${query.slice(-2)}`, answer))
  const held: { values: CareValues } = { values: {} }
  const initialValues = { child_id: 'lena', date_time_slots: [] }
  await renderApp(
    <Form<CareValues> onSubmit={() => {}} initialValues={initialValues}>
      {({ form, valid, values }) => {
        held.values = values
        return (
          <FormArea onSubmit={() => {}}>
            <LuButton onPress={() => form.batch(() => form.change('child_id', 'ida'))}>Ida</LuButton>
            <SendButton isDisabled={!valid}>Register</SendButton>
            <ExtraDayDatePicker editDate={editDate} />
          </FormArea>
        )
      }}
    </Form>,
    {
      'GET /authenticated': { json: { authenticated: true } },
      'GET /users/current': { json: { user: { _id: 'me', role: { name: 'parent' }, profile: {} } } },
      'GET /permission_set/access_matrices': { json: { permission_set: { permissions: [] } } },
      'GET /parents/me/my_children': {
        json: { children: [named('lena', 'small'), named('ida', 'big', '2026-03-06')] },
      },
      'GET /stages': () => new Promise(answer => asked.set('stages', answer)),
      'GET /extra_days/lena/start_end_time': ask,
      'GET /extra_days/ida/start_end_time': ask,
    },
  )
  return {
    async answer(name: string, answer: Answer = { json: hours }) {
      await waitFor(() => expect([...asked.keys()]).toContain(name))
      asked.get(name)!(answer)
    },
    days: () => held.values.date_time_slots?.map(({ date }) => date.slice(-2)).join(),
    cost: () => held.values.total_cost,
  }
}

const pick = async (day: string) =>
  fireEvent.press(await screen.findByRole('button', { name: new RegExp(` ${day} March 2026$`) }))
const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }))
const canRegister = () => screen.queryByRole('button', { name: 'Register', disabled: false, busy: false }) !== null

test('late answers count for the child that is still chosen, and nothing is registered before its price is known', async () => {
  const { answer, days, cost } = await openPicker()
  await pick('3')
  await pick('4')
  await answer('lena 04')
  await answer('lena 03')
  await waitFor(() => expect(days()).toBe('04,03'))
  expect([cost(), canRegister()]).toEqual([undefined, false])
  await answer('stages', { json: { stages } })
  await waitFor(() => expect([cost(), canRegister()]).toEqual([320, true]))

  await pick('5')
  // It would be booked without that day.
  await waitFor(() => expect(canRegister()).toBe(false))
  await press('Ida')
  await answer('lena 05')
  // Nobody expects her earlier.
  await screen.findByRole('button', { name: / 5 March 2026$/, disabled: true })
  await pick('6')
  await answer('ida 06')
  await waitFor(() => expect(days()).toBe('04,03,06'))
  expect(cost()).toBe(0)
})

test('a request that is moved begins on its own day and follows the day chosen last; what can’t be read is said', async () => {
  const { answer, days } = await openPicker('2026-03-05')
  await answer('stages', { json: { stages } })
  await answer('lena 05')
  await waitFor(() => expect(days()).toBe('05'))
  await pick('6')
  await pick('9')
  await answer('lena 09')
  await waitFor(() => expect(days()).toBe('09'))
  await answer('lena 06')
  await pick('10')
  await answer('lena 10', { status: 422 })
  await screen.findByText(/couldn’t be read/)
  await pick('11')
  await answer('lena 11', { json: {} })
  await screen.findByText('The schedule for the selected date already exists.')
  await pick('14')
  await screen.findByText('Extra care is not available on weekends.')
  expect(days()).toBe('09')
})
