import { chooseFile, drawPhoto } from '../../school.mts'
import { pick, press, type Writes } from '../describe.mts'

export const writes: Writes = {
  emailConfirmation: {
    at: '/onboarding/form/parents/add',
    async enter(page) {
      await pick(page, 'Relation', 'Mother')
      await pick(page, 'Sex', 'Female')
    },
    fill: { 'First name': 'Rosa', 'Last name': 'Lang', Email: 'rosa@example.test', 'Phone Number': '791234567' },
    request: 'POST /confirmation_onboardings',
    send: 'Continue',
    isRepeatable: true,
  },
  'uploadFile: of a pickup person': {
    at: '/onboarding/form/pickups',
    open: page => press(page, 'Register'),
    fill: { 'First Name': 'Elsbeth', 'Last Name': 'Lang', Email: 'elsbeth@example.test' },
    request: 'POST /attachment/upload',
    send: async page => chooseFile(page, 'Upload a photo', await drawPhoto(page)),
    isRepeatable: true,
  },
}
