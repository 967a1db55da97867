import assert from 'node:assert/strict'
import { test } from 'node:test'
import { desk, fillSignIn, openBrowser, openSchool, phone, signIn, site } from './school.mts'

openSchool()

test('a pickup person opens the door list with a PIN, and nobody finds the PIN by going back', async () => {
  const page = await openBrowser(phone)
  await page.goto('/sign-in')
  await page.getByRole('button', { name: 'Door Access with PIN' }).click()
  const pin = page.getByRole('textbox', { name: 'PIN' })
  const enter = page.getByRole('button', { name: 'Sign In' })
  await enter.click()
  const complaint = page.getByText('Please enter your 4-digit PIN')
  for (const wrong of ['042', '04270']) {
    await pin.fill('9999')
    await complaint.waitFor({ state: 'hidden' })
    await pin.fill(wrong)
    await complaint.waitFor()
  }

  await pin.fill('9999')
  await enter.click()
  await page.getByRole('alert').filter({ hasText: 'This PIN is invalid' }).waitFor()
  assert.equal(await pin.inputValue(), '9999')

  await pin.fill('0427')
  await pin.press('Enter')
  await page.waitForURL('**/pin-door-access')
  await page.getByText('This PIN is invalid').waitFor({ state: 'detached' })
  assert.equal(await page.evaluate(() => localStorage.getItem('token')), null)
  await page.goBack()
  assert.equal(page.url(), 'about:blank', 'where the browser began')

  // An old address opens the list, too, and keeps nothing for the next person.
  await page.goto('/pin-door-access?pin=0427')
  await page.waitForURL('**/pin-door-access')
  await page.getByRole('button', { name: 'Leave' }).waitFor()
  await page.reload()
  await page.waitForURL('**/pin-login')

  await page.goto('/sign-in')
  await page.getByRole('button', { name: 'Door Access with PIN' }).click()
  await page.getByRole('link', { name: 'Back to regular sign-in' }).click()
  await page.waitForURL('**/sign-in')
  await page.goBack()
  await page.getByRole('heading', { name: 'Sign in to your account' }).waitFor()
  assert.equal(new URL(page.url()).pathname, '/sign-in')
})

test('an invited person chooses a password, forgets it and chooses another; each link serves once', async () => {
  const email = `nele.${Date.now()}@oakvane.test`
  await invite(email)
  const page = await openBrowser(phone)
  const next = page.getByRole('button', { name: 'Next' })
  const choose = async (password: string) => {
    await page.locator('#password').fill(password)
    await page.locator('#confirmPassword').fill(password)
  }

  const invitation = await mailedLink(email)
  await page.route('**/validate_token?*', route => route.fulfill({ status: 503 }))
  await page.goto(invitation)
  await page.getByRole('heading', { name: 'We couldn’t check your link' }).waitFor()
  await page.unroute('**/validate_token?*')
  // Some schools say nothing of a link that is used up.
  for (const nothing of ['false', '0', 'null', '']) {
    await page.route(
      '**/validate_token?*',
      route => route.fulfill({ contentType: 'application/json', body: nothing }),
      {
        times: 1,
      },
    )
    await page.reload()
    await page.getByRole('heading', { name: 'already been used' }).waitFor()
  }
  await page.goto(invitation)
  await page.getByRole('heading', { name: 'Nele Brandt' }).waitFor()
  for (const [password, complaint] of [
    ['', 'Too short'],
    ['!!!!!!!', 'Too short'],
    ['Welcome-2026_+', 'There are too few special characters'],
  ] as const) {
    await choose(password)
    await next.click()
    await page.getByText(complaint).waitFor()
  }
  await choose('Welcome!2026')
  await page.locator('#confirmPassword').fill('Welcome!2027')
  await page.getByText('The passwords do not match').waitFor()
  await choose('Welcome!2026')
  await page.getByText('This field is required').waitFor()
  await page.getByRole('checkbox', { name: 'I’ve read and agree' }).press('Space')
  await next.click()
  await page.getByText('Password has been set successfully').waitFor()
  await page.waitForURL('**/sign-in')
  await page.goBack()
  await page.getByRole('heading', { name: 'already been used' }).waitFor()
  await page.getByRole('button', { name: 'Go Home' }).click()
  await page.waitForURL('**/sign-in')

  await page.getByRole('link', { name: 'Forgot Password?' }).click()
  // The page before has such a field, too.
  await page.getByRole('button', { name: 'Get reset link' }).waitFor()
  const address = page.getByRole('textbox', { name: 'Email' })
  await address.fill(email)
  await page.getByRole('button', { name: 'Get reset link' }).click()
  await page.getByText('A password reset link has been mailed to you').waitFor()
  assert.equal(await address.inputValue(), email)

  const reset = await mailedLink(email)
  assert.notEqual(reset, invitation)
  await page.goto(reset)
  await choose('Another!2026')
  await page.getByRole('checkbox', { name: 'I’ve read and agree' }).click()
  await next.click()
  await page.getByText('Your password has been reset successfully').waitFor()
  await fillSignIn(page, email, 'Another!2026')
  await page.waitForURL('**/my-child')

  // Who is signed in has no use for such a link, and it isn't even looked at.
  await page.goto(reset)
  await page.waitForURL('**/my-child')
})

/** An administrator invites a pickup person. */
async function invite(email: string) {
  const page = await openBrowser(desk)
  await signIn(page, 'admin')
  await page.waitForURL('**/uam')
  const status = await page.evaluate(async email => {
    const answer = await fetch('/api/v1/users/invitation', {
      method: 'POST',
      headers: {
        'Content-Type': 'application/json',
        'X-TENANT-ID': 'oakvane',
        Authorization: localStorage.getItem('token')!,
      },
      body: JSON.stringify({
        user: {
          email,
          role_name: 'authorized_pickup',
          profile_attributes: { first_name: 'Nele', last_name: 'Brandt' },
        },
      }),
    })
    return answer.status
  }, email)
  assert.equal(status, 200)
}

/** Where the last mail to that address leads. */
async function mailedLink(email: string) {
  const mails: { to: string; text: string }[] = await (await fetch(`${site}/sandbox/mails`)).json()
  const { pathname, search } = new URL(mails.findLast(({ to }) => to === email)!.text)
  return pathname + search
}

test('whoever the captcha takes for no person hears of it', async () => {
  const page = await openBrowser(phone)
  await page.route('**/sandbox/captcha*', route => route.abort())
  await page.clock.install()
  for (const [address, field, text] of [
    ['/pin-login', 'PIN', '0427'],
    ['/forgot-password', 'Email', 'parent@oakvane.test'],
  ] as const) {
    await page.goto(address)
    await page.getByRole('textbox', { name: field }).fill(text)
    await page.keyboard.press('Enter')
    await page.locator('button[aria-busy=true]').waitFor()
    await page.clock.runFor(14_000)
    await page.getByText('We couldn’t make sure that you are a person.').waitFor()
  }
})
