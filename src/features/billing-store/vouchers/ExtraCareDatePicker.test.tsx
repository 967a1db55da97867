import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { Form } from 'react-final-form'
import type { ExtraCareRequest } from '@/core/api/extraCare'
import { AvailExtraHoursFlag } from '@/core/enums/store'
import type { CareValues } from '@/features/billing-store/parts/careForm'
import { LuButton } from '@/ui/basics/LuButton'
import { renderApp } from '../../../../test/render'
import type { Answer, Sent } from '../../../../test/school'
import { ExtraCareDatePicker } from './ExtraCareDatePicker'

// A Monday. Only the date stands still.
const timers = ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'setImmediate', 'clearImmediate'] as const
const others = ['nextTick', 'queueMicrotask', 'performance', 'requestAnimationFrame', 'cancelAnimationFrame'] as const
beforeEach(() => void jest.useFakeTimers({ now: new Date('2026-03-02T12:00'), doNotFake: [...timers, ...others] }))
afterEach(() => void jest.useRealTimers())

const timing = (start_time: string, end_time: string) => ({ json: { schedule_timing: { start_time, end_time } } })

/** The picker as staff see it, for Mia. Each day that is asked for waits until the test answers. */
async function openPicker(request?: ExtraCareRequest) {
  const asked = new Map<string, (answer: Answer) => void>()
  const held: { values: CareValues } = { values: {} }
  const mia = { ref_id: 'mia', name: 'Mia' }
  await renderApp(
    <Form<CareValues> onSubmit={() => {}} initialValues={{ child_id: 'mia', selectedStudentData: mia }}>
      {({ valid, values }) => {
        held.values = values
        return (
          <>
            <LuButton isDisabled={!valid}>Done</LuButton>
            <ExtraCareDatePicker request={request} />
          </>
        )
      }}
    </Form>,
    {
      'GET /vouchers/mia/schedule_end_time': ({ query }: Sent) =>
        new Promise<Answer>(answer => asked.set(query.replace('?date=2026-03-', ''), answer)),
    },
  )
  return {
    async answer(name: string, answer: Answer) {
      await waitFor(() => expect([...asked.keys()]).toContain(name))
      asked.get(name)!(answer)
      asked.delete(name)
    },
    slots: () => held.values.date_time_slots?.map(slot => Object.values(slot).join(' ')),
  }
}

const pick = async (day: string) =>
  fireEvent.press(await screen.findByRole('button', { name: new RegExp(` ${day} March 2026$`) }))
const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name, disabled: false }))
const isOff = (name: string) => screen.queryByRole('button', { name, disabled: true }) !== null

test('only the answer for the day chosen last counts, and each side of a day is added once', async () => {
  const { answer, slots } = await openPicker()
  expect(isOff('Done')).toBe(true)
  await pick('3')
  await pick('4')
  await answer('04', timing('08:30', '16:00'))
  await screen.findByText('The schedule end time on this day is 4:00pm')
  await answer('03', timing('09:00', '12:00'))
  await press('Add Early Bird')
  await waitFor(() => expect(slots()).toEqual(['2026-03-04 07:30 08:30 morning']))
  expect(isOff('Done')).toBe(false)

  await pick('4')
  await answer('04', timing('08:30', '16:00'))
  await screen.findByText(/4:00pm$/)
  expect([isOff('Add Early Bird'), isOff('Pickup Time')]).toEqual([true, false])
  await press('Pickup Time')
  await press('OKAY')
  await screen.findByText('The pickup time must be after the schedule end time.')

  await pick('5')
  await answer('05', { status: 422 })
  await screen.findByText(/couldn’t be read/)
  await pick('5')
  await answer('05', { json: {} })
  await screen.findByText(/^There is no schedule/)
  await pick('7')
  await screen.findByText('Extra care is not available on weekends.')
  expect([isOff('Add Early Bird'), isOff('Pickup Time')]).toEqual([true, true])
})

test('a request that moves begins on its own day, is not in its own way there, and stays a single slot', async () => {
  const flag = AvailExtraHoursFlag.MORNING
  const request = { date: '2026-03-05', flag, child_details: { _id: 'mia' } } as ExtraCareRequest
  const { answer, slots } = await openPicker(request)
  await answer('05&edit=true&flag=morning', timing('08:30', ''))
  await screen.findByText(/^Pickup time is already availed/)
  await pick('6')
  await answer('06', timing('09:00', '16:00'))
  await press('Add Early Bird')
  await waitFor(() => expect(slots()).toEqual(['2026-03-06 07:30 09:00 morning']))

  await pick('9')
  await answer('09', timing('08:30', '16:00'))
  await screen.findByText(/4:00pm$/)
  expect([isOff('Add Early Bird'), isOff('Pickup Time')]).toEqual([true, true])
  await press('Remove 06.03.2026, 7:30am - 9:00am')
  await press('Add Early Bird')
  await waitFor(() => expect(slots()).toEqual(['2026-03-09 07:30 08:30 morning']))
})
