import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { useState } from 'react'
import { Form } from 'react-final-form'
import { LuButton } from '@/ui/basics/LuButton'
import { renderApp } from '../../../../test/render'
import { CareStudentField, type CareValues, useCareSlots } from './careForm'

const slot = { date: '2026-03-05', start_time: '08:00', end_time: '12:00' }

function Days() {
  const { slots, changeSlots } = useCareSlots()
  return <LuButton onPress={() => changeSlots(all => [...all, slot])}>{`${slots.length} days`}</LuButton>
}

/** The two steps of a panel of the staff: the child, then its days. */
function Steps({ onSend }: { onSend: (values: CareValues) => void }) {
  const [step, setStep] = useState(0)
  return (
    <Form<CareValues> onSubmit={values => (step === 0 ? setStep(1) : onSend(values))}>
      {({ form }) => (
        <>
          {step === 0 ? <CareStudentField /> : <Days />}
          <LuButton onPress={() => setStep(0)}>Back</LuButton>
          <LuButton onPress={() => void form.submit()}>Next</LuButton>
        </>
      )}
    </Form>
  )
}

const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }))
const choose = async (name: string) => {
  await fireEvent.changeText(screen.getByPlaceholderText('Search for student'), name)
  await fireEvent.press(await screen.findByText(name))
}

test('staff go on with a child only, keep its days when they go back, and lose them with another child', async () => {
  const children = ['Mia', 'Noah'].map(name => ({ _id: name, ref_id: `${name}-ref`, name, rooms: [] }))
  const onSend = jest.fn()
  await renderApp(<Steps onSend={onSend} />, { 'GET /children': { json: { children, meta: {} } } })
  await press('Next')
  await screen.findByText('This field is required')

  await choose('Mia')
  await press('Next')
  await press('Next')
  expect(onSend).not.toHaveBeenCalled()
  await press('0 days')
  await press('Back')
  await screen.findByText('Mia')
  await press('Next')
  await press('1 days')
  await press('Next')
  await waitFor(() => expect(onSend).toHaveBeenCalledTimes(1))
  expect(onSend.mock.calls[0][0]).toMatchObject({ child_id: 'Mia-ref', date_time_slots: [slot, slot] })

  await press('Back')
  await choose('Noah')
  await press('Next')
  await screen.findByRole('button', { name: '0 days' })
})
