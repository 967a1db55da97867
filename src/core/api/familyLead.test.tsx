import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { Text } from 'react-native'
import { renderApp } from '../../../test/render'
import { UserRole } from '../enums/users'
import type { RecaptchaHandle } from '../services/captcha'
import { type FamilyLeadEnd, familyPart, useFamilyLead } from './familyLead'
import type { User, UserProfile } from './users'

const member = (name: string, role: UserRole, profile: Partial<UserProfile> = {}): User => ({
  _id: name,
  email: `${name}@example.test`,
  state: 'active',
  role: { _id: 'role', name: role },
  profile: { first_name: name, last_name: 'Brunner', ...profile },
})
const home = { street: 'Lindenweg', city: 'Thalwil' }
const family = [
  member('tobias', UserRole.PARENT, { attendance_pin_code: '012345', avatar: null }),
  member('mara', UserRole.PARENT, { primary: true, addresses: [home], discount_type: 50, marital_status: 'married' }),
  member('elsbeth', UserRole.AUTHORIZED_PICKER, { relation: 'Extended Family', dob: '1955-01-01' }),
]
const named = (name: string) => ({ email: `${name}@example.test`, first_name: name, last_name: 'Brunner' })

test('a lead takes from a family what it asks for, and nothing else', () => {
  expect(familyPart(family)).toEqual({
    parents: [
      { basic_profile: { ...named('tobias'), primary: false, addresses: [] } },
      { basic_profile: { ...named('mara'), primary: true, addresses: [home], marital_status: 'married' } },
    ],
    authorized_pickups: [{ basic_profile: { ...named('elsbeth'), relation: 'Extended Family' } }],
    invoice_email: 'mara@example.test',
    invoice_email_index: 1,
  })
  expect(familyPart(family.slice(0, 1))).toMatchObject({ invoice_email: undefined, invoice_email_index: -1 })
})

type DialogProps = { captcha: RecaptchaHandle; onEnd: (end: FamilyLeadEnd) => void }

function Dialog({ captcha, onEnd }: DialogProps) {
  const startLead = useFamilyLead()
  return <Text onPress={async () => onEnd(await startLead(captcha, 'mara'))}>Send</Text>
}

test.each([
  ['no token', undefined, 200, 200],
  ['no family', 'person', 500, 200],
  ['refused', 'person', 200, 422],
  ['sent', 'person', 200, 200],
] as const)('the start of a family’s lead ends with "%s"', async (end, token, treeStatus, leadStatus) => {
  const executeRecaptcha: RecaptchaHandle['executeRecaptcha'] = (onToken, onTimeout) =>
    token ? onToken(token) : onTimeout?.()
  const onEnd = jest.fn()
  const { sent } = await renderApp(<Dialog captcha={{ executeRecaptcha }} onEnd={onEnd} />, {
    'GET /users/mara/family_tree': { status: treeStatus, json: { family_members: family } },
    'POST /leads': { status: leadStatus, json: { id: '1' } },
  })
  await fireEvent.press(screen.getByText('Send'))
  await waitFor(() => expect(onEnd).toHaveBeenCalledWith(end))

  const lead = sent.find(({ method }) => method === 'POST')?.body
  const isAsked = end === 'refused' || end === 'sent'
  expect(lead).toEqual(
    isAsked
      ? {
          recaptcha_token: 'person',
          lead: expect.objectContaining({ invoice_email_index: 1, applicants_attributes: [], public: false }),
        }
      : undefined,
  )
})
