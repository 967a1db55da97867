import { type Ref, useEffect, useState } from 'react'
import { siteUrl } from '../config/addresses'
import { tenantConfig } from '../config/tenantConfig'

const pollEvery = 500
const polls = 26
/** The service takes a token for two minutes; one that might run out on its way counts as absent. */
const freshFor = 110_000

export type RecaptchaProps = { action: string; ref?: Ref<RecaptchaHandle> }

export type RecaptchaHandle = {
  /** Asks for a token; `onTimeout` comes after 13 seconds without one. Ignored while an earlier request runs. */
  executeRecaptcha: (onToken: (token: string) => void, onTimeout?: () => void) => void
}

/** Hands the tokens that the page posts to those who ask for one. */
export class CaptchaRequests implements RecaptchaHandle {
  private posted?: { token: string; at: number }
  private timer?: ReturnType<typeof setInterval>

  /** `runPage` makes the page post a new token. */
  constructor(private readonly runPage: () => void) {}

  receive(token: string) {
    this.posted = { token, at: Date.now() }
  }

  executeRecaptcha = (onToken: (token: string) => void, onTimeout?: () => void) => {
    if (this.timer) return
    this.runPage()
    let left = polls
    this.timer = setInterval(() => {
      left -= 1
      const token = this.takeToken()
      if (token === undefined && left > 0) return
      this.stop()
      if (token === undefined) onTimeout?.()
      else onToken(token)
    }, pollEvery)
  }

  stop() {
    clearInterval(this.timer)
    this.timer = undefined
  }

  private takeToken() {
    const { token, at } = this.posted ?? {}
    this.posted = undefined
    return at !== undefined && Date.now() - at < freshFor ? token : undefined
  }
}

/** The requests of one captcha; they end with the screen that shows it, and begin anew with another action. */
export function useCaptchaRequests(action: string, runPage: () => void) {
  const [current, setCurrent] = useState(() => ({ action, requests: new CaptchaRequests(runPage) }))
  if (current.action !== action) setCurrent({ action, requests: new CaptchaRequests(runPage) })
  useEffect(() => () => current.requests.stop(), [current])
  return current.requests
}

/** An awaited token; nothing when none arrives in time. */
export const captchaToken = (captcha: RecaptchaHandle | null) =>
  new Promise<string | undefined>(resolve => captcha?.executeRecaptcha(resolve, () => resolve(undefined)))

/** The page that runs the captcha service: an address, or the page itself with the address it speaks for. */
export function captchaPage(action: string): { uri: string } | { html: string; baseUrl: string } {
  if (tenantConfig.captchaPage) {
    return { uri: `${new URL(tenantConfig.captchaPage, siteUrl)}?${new URLSearchParams({ action })}` }
  }
  const key = tenantConfig.feKeys.captchaSiteKey
  const html = `<!doctype html>
<html>
  <head>
    <script src="https://www.google.com/recaptcha/api.js?render=${encodeURIComponent(key)}"></script>
    <script>
      const post = token =>
        window.ReactNativeWebView ? window.ReactNativeWebView.postMessage(token) : window.parent.postMessage(token, '*')
      grecaptcha.ready(() => grecaptcha.execute(${JSON.stringify(key)}, { action: ${JSON.stringify(action)} }).then(post))
    </script>
  </head>
  <body><h1>Lumenfold</h1></body>
</html>`
  return { html, baseUrl: siteUrl }
}
