import type { IncomingMessage, ServerResponse } from 'node:http'
import { endPayment, readPayment } from './routes/payments.mts'
import { settings } from './settings.mts'

/** The page of the payment provider, outside the school and its app. */
export function sendCheckout(request: IncomingMessage, response: ServerResponse, url: URL) {
  const id = url.searchParams.get('id') ?? ''
  if (request.method === 'POST') {
    const state = endPayment(id, url.searchParams.get('outcome') === 'pay')
    const status = state === 'FULFILL' ? 'fulfilled' : 'failed'
    return response.writeHead(303, { location: `${settings.site}/payment-complete?status=${status}` }).end()
  }
  const { title, amount, state } = readPayment(id)
  const button = (outcome: string, name: string) =>
    `<form method="post" action="?id=${encodeURIComponent(id)}&outcome=${outcome}"><button>${name}</button></form>`
  response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' })
  response.end(`<!doctype html><meta name="viewport" content="width=device-width"><title>Checkout</title>
    <style>
      body { font: 18px/1.6 system-ui; max-width: 24rem; margin: 12vh auto; padding: 0 1.5rem; color: #2b3433 }
      h1 { font-size: 1.1rem; margin: 0 } strong { font-size: 2rem }
      button { font: inherit; width: 100%; margin-top: .75rem; padding: .7rem; border: 1px solid #9aa6a4; border-radius: 8px; background: #fff }
      form:first-of-type button { background: #2b3433; color: #fff }
    </style>
    <h1>${title}</h1><strong>CHF ${amount}</strong>
    ${state === 'PENDING' ? `${button('pay', 'Pay')}${button('fail', 'Fail')}` : '<p>This payment has ended.</p>'}
    <button onclick="close(); document.body.textContent = 'Nothing has been paid. You can close this window.'">Leave</button>`)
}
