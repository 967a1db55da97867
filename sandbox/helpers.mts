import type { IncomingMessage, ServerResponse } from 'node:http'
import { sendCaptchaPage } from './captcha.mts'
import { sendCheckout } from './checkout.mts'
import { sendContract } from './contract.mts'
import { broadcast } from './live.mts'
import { sendMaps } from './maps.mts'
import { readBody, sendJson } from './rest.mts'
import { hangUp } from './routes/payments.mts'
import { resetSchool, school } from './school.mts'

const documents: Record<string, string> = {
  terms: 'Terms and Conditions',
  privacy: 'Privacy Policy',
  download: 'The app in the store',
}

/** What no real school has: help for those who develop and test, and stand-ins for pages outside the app. */
export async function answerHelper(request: IncomingMessage, response: ServerResponse, url: URL) {
  const name = url.pathname.replace('/sandbox/', '')
  switch (`${request.method} ${name}`) {
    case 'POST reset':
      resetSchool()
      return sendJson(response, 200, {})
    case 'GET mails':
      return sendJson(response, 200, school.mails)
    case 'POST broadcast':
      broadcast(await readBody(request))
      return sendJson(response, 200, {})
    case 'POST hang_up':
      hangUp()
      return sendJson(response, 200, {})
    case 'GET checkout':
    case 'POST checkout':
      return sendCheckout(request, response, url)
    case 'GET contract':
    case 'POST contract':
      return sendContract(request, response, url)
    case 'GET captcha':
      return sendCaptchaPage(response, url)
    case 'GET maps':
      return sendMaps(response, url)
  }
  const title = Object.hasOwn(documents, name) ? documents[name] : undefined
  response.writeHead(title ? 200 : 404, { 'content-type': 'text/html; charset=utf-8' })
  response.end(`<!doctype html><title>${title ?? 'Not found'}</title>
    <body style="font: 18px/1.6 system-ui; max-width: 40rem; margin: 15vh auto; padding: 0 1.5rem; color: #215a54">
    <h1>${title ?? 'Not found'}</h1><p>The school’s website would show this document.</p>`)
}
