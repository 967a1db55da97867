import { choosePhoto } from '../../school.mts'
import { password, personId, type Screens, type Writes } from '../describe.mts'

const profile = (who: string) => `/my-profile/${personId(who)}`

export const writes: Writes = {
  changePassword: {
    who: 'parent2',
    at: `${profile('parent2')}/quick-actions/change-password`,
    fill: { 'Current Password': password, 'New Password': 'Acorn!and!oak', 'Confirm new password': 'Acorn!and!oak' },
    isSlight: true,
    request: 'PUT /users/*/update_password',
    send: 'Save',
    // Without an answer the app asks with the new password whether it holds already, which sets it once more.
    isRepeatable: true,
  },
  'updateUserProfile: the own one': {
    who: 'partner',
    at: `${profile('partner')}/general?mode=edit-profile`,
    fill: { 'First Name': 'Tobi', City: 'Bern' },
    meanwhile: { 'Last Name': 'Sommer', Street: 'Lakeside' },
    request: 'PUT /users/*/update_profile',
    send: 'Save',
  },
  'updateUserProfile: a photo': {
    who: 'partner',
    at: profile('partner'),
    request: 'PUT /users/*/update_profile',
    send: page => choosePhoto(page, 'Change photo of'),
  },
  'uploadFile: a photo': {
    who: 'partner',
    at: profile('partner'),
    request: 'POST /attachment/upload',
    send: page => choosePhoto(page, 'Change photo of'),
    next: 'PUT /users/*/update_profile',
    isRepeatable: true,
  },
  deleteCurrentUser: {
    who: 'parent2',
    at: `${profile('parent2')}/quick-actions/delete-account`,
    fill: { Password: password },
    isSlight: true,
    request: 'PUT /users/*/remove_user',
    send: 'Delete',
  },
}

export const screens: Screens = {
  'own profile': { who: 'parent', at: profile('parent') },
  'own profile, general': { who: 'parent', at: `${profile('parent')}/general` },
  'own profile, editor': { who: 'parent', at: `${profile('parent')}/general?mode=edit-profile` },
  'profile of another': { who: 'parent', at: profile('pickup') },
  'quick actions': { who: 'parent', at: `${profile('parent')}/quick-actions` },
  'change password': { who: 'parent', at: `${profile('parent')}/quick-actions/change-password` },
  'delete account': { who: 'parent', at: `${profile('parent')}/quick-actions/delete-account` },
}
