import { randomUUID } from 'node:crypto'
import type { ServerResponse } from 'node:http'
import { Refusal } from './rest.mts'

const issued = new Map<string, { action: string; at: number }>()

/** Stands in for the captcha service: a page that posts one token for its action. */
export function sendCaptchaPage(response: ServerResponse, url: URL) {
  const token = randomUUID()
  issued.set(token, { action: url.searchParams.get('action') ?? '', at: Date.now() })
  response.writeHead(200, { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' })
  response.end(`<!doctype html><title>Captcha</title><script>
    const app = window.ReactNativeWebView
    app ? app.postMessage('${token}') : window.parent.postMessage('${token}', '*')
  </script>`)
}

/** A token serves once, for its own action, within two minutes. Hands out which one that was. */
export function checkCaptcha(token: unknown, ...actions: string[]) {
  const known = issued.get(String(token))
  issued.delete(String(token))
  if (!known || !actions.includes(known.action) || Date.now() - known.at > 120_000)
    throw new Refusal(422, 'We could not make sure that you are a person. Please try again.')
  return known.action
}
