import { open, openApp, pay, pick, pickDay, press, see, type } from './phone'

openApp()

const home = { Street: 'Lindenweg', 'Street No': '12', 'Zip Code': '8800', City: 'Thalwil' }

async function fill(texts: Record<string, string>) {
  for (const [name, text] of Object.entries(texts)) await type(name, text)
}

/** Follows the link of the last mail. */
async function confirmEmail() {
  const mails: { text: string }[] = await (await fetch(`${process.env.EXPO_PUBLIC_SITE_URL}/sandbox/mails`)).json()
  open(mails.at(-1)!.text.replace(process.env.EXPO_PUBLIC_SITE_URL!, ''))
  await press('Confirm Email')
  await press('Okay')
}

test('a family registers a child from its first parent to the payment', async () => {
  open('/onboarding/form')
  await press(/^Parental Information/)
  await press('Continue')
  await fill({ 'First name': 'Rosa', 'Last name': 'Lang', Email: 'rosa@example.test', 'Phone Number': '791234567' })
  await pick('Relation', 'Mother')
  await pick('Sex', 'Female')
  await press('Continue')
  await press('Skip')
  await fill(home)
  await pick('Email Address', 'rosa@example.test')
  await press(/^Herewith I confirm/)
  await press('Save')
  await see('Unconfirmed email')
  await confirmEmail()
  open('/onboarding/form/parents/address')
  await press('Save')

  await press(/^Child’s Information/)
  await press('Register')
  await fill({ 'First Name': 'Ida', 'Last Name': 'Lang', ...home })
  await press('Date of birth')
  await press('Previous year')
  await press('Previous year')
  await press(/^\w+day 10 /)
  await press('OKAY')
  await press('Girl')
  await pickDay('Date')
  await press('Continue')
  await press('No')
  await press('Continue')
  await press('4 Mornings')
  await press('Save')
  await see('Ida Lang')
  await press('Next')

  await press(/^Authorized Pick Ups/)
  await press('Register')
  await press('Upload a photo')
  await see('Remove avatar')
  await fill({
    'First Name': 'Elsbeth',
    'Last Name': 'Lang',
    'Phone Number': '791234569',
    Email: 'elsbeth@example.test',
  })
  await pick('Relation', 'Extended Family')
  await press('Continue')
  await see('Elsbeth Lang')
  await press('Next')
  await press('Pay Now')
  await see('Ida Lang')
  await press('Continue')
  for (const consent of ['Photo Release', 'Health Waiver', 'General Terms and Conditions'])
    await press(`${consent}: I have read the above and agree.`)
  await press('Continue')
  await press('Pay Now')
  await see('CHF 300')
  await pay()
  await see('Welcome to Oakvane!')
})
