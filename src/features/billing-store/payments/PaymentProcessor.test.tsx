import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { useState } from 'react'
import { Linking } from 'react-native'
import { LuButton } from '@/ui/basics/LuButton'
import { renderApp } from '../../../../test/render'
import { catchStreams } from '../../../../test/streams'
import { PaymentProcessor } from './PaymentProcessor'

const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined)
const succeeded = jest.fn()

/** A caller that writes its request anew at each drawing. */
function Caller() {
  const [id, setId] = useState('')
  return (
    <>
      {['first', 'second'].map(id => (
        <LuButton key={id} onPress={() => setId(id)}>
          {id}
        </LuButton>
      ))}
      <PaymentProcessor
        checkoutData={{ id, scope: 'Bill' }}
        amount="150.50"
        onDismiss={() => {}}
        onSuccess={succeeded}
      />
    </>
  )
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))
const word = (state: string) =>
  `event: payment_intent_state\ndata: ${JSON.stringify({ data: JSON.stringify({ state }) })}\n\n`

test('only the payment that was begun counts, and only once', async () => {
  let count = 0
  const { sent } = await renderApp(<Caller />, {
    'POST /postfinance/checkout': () => {
      count += 1
      const checkout_url = count === 1 ? 'javascript:alert(1)' : `https://pay.test/${count}`
      return { json: { payment_intent: { _id: `intent ${count}`, redirects: { checkout_url } } } }
    },
  })
  const { next } = catchStreams()
  const checkouts = () => sent.filter(({ path }) => path === '/postfinance/checkout').map(({ body }) => body)

  // Nothing can be paid before there is something to pay for, nor on what is no web page.
  await press('Pay Now')
  expect(checkouts()).toEqual([])
  await press('first')
  await waitFor(() => expect(checkouts()).toEqual([{ id: 'first', scope: 'Bill' }]))
  await waitFor(() => expect(screen.queryByLabelText('Loading')).toBeNull())
  await press('Pay Now')
  expect(openURL).not.toHaveBeenCalled()

  await press('second')
  await waitFor(() => expect(screen.getByRole('button', { name: 'Pay Now' })).toBeEnabled())
  await press('Pay Now')
  expect(openURL.mock.calls).toEqual([['https://pay.test/2']])
  const stream = await next(1)
  expect(stream.address).toMatch(/\?id=intent\+2$/)

  // Another request brings another checkout, which isn't the one being paid.
  await press('first')
  await waitFor(() => expect(checkouts()).toHaveLength(3))
  stream.tell(word('PENDING') + word('FULFILL') + word('FULFILL') + word('FAILED'))
  expect(await screen.findByText('Payment Successful!')).toBeVisible()
  expect(succeeded.mock.calls).toEqual([['intent 2']])
  await waitFor(() => expect(stream.isOpen).toBe(false))
})

test.each([
  ['a payment that ended while nobody could listen is found when the connection stands', false],
  ['of two payments for the same, the one that fails hides no success', true],
])('%s', async (_, isRefused) => {
  succeeded.mockClear()
  let completed = false
  await renderApp(<Caller />, {
    'POST /postfinance/checkout': {
      json: { payment_intent: { _id: 'intent', redirects: { checkout_url: 'https://pay.test' } } },
    },
    'GET /payment_status': () => ({ json: { completed } }),
  })
  const { next } = catchStreams()
  await press('first')
  await waitFor(() => expect(screen.getByRole('button', { name: 'Pay Now' })).toBeEnabled())
  await press('Pay Now')
  const stream = await next(1)
  completed = true
  if (isRefused) stream.tell(word('FAILED'))
  else {
    stream.end()
    await next(2)
  }
  expect(await screen.findByText('Payment Successful!')).toBeVisible()
  expect(succeeded.mock.calls).toEqual([['intent']])
})
