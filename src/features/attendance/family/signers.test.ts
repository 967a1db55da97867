import { latestSigning } from './signers'

const mother = { name: 'Mara Brunner', relation: 'Mother' }
const teacher = { name: 'Noa Steiner', relation: 'SCHOOL_PERSONNEL' }
const morning = { entry_data: { sign_in_time: '08:00', by: mother }, exit_data: { sign_out_time: '09:30', by: mother } }
const rest = { entry_data: { sign_in_time: '11:00', by: teacher } }

test.each([
  ['a day without stays', undefined, ['', '']],
  ['a stay that has ended', [morning], ['08:00 Mara Brunner (Mother)', '09:30 Mara Brunner (Mother)']],
  ['a child that came back', [morning, rest], ['11:00 Noa Steiner (School Personnel)', '']],
  [
    'a signer without a name or a relation',
    [{ entry_data: { by: {} }, exit_data: { by: { name: 'Hans' } } }],
    ['', 'Hans'],
  ],
])('the latest sign-in and sign-out of %s', (_, stays, expected) => {
  const shown = [true, false].map(isSignIn => {
    const { time, by } = latestSigning(stays, isSignIn)
    return [time, by].filter(Boolean).join(' ')
  })
  expect(shown).toEqual(expected)
})
