import { openStore } from '../../../test/school'
import { campsApi } from './camps'
import { readAnswer } from './readAnswer'

test.each([
  [
    'a list that is always there is empty, and one that may be absent is',
    'students',
    { children: [{ name: 'Ida', rooms: null, health_concern_categories: null }, null], meta: { total: 1 } },
    { children: [{ name: 'Ida', rooms: [], parents: [] }], meta: { total: 1 } },
  ],
  [
    'so is a list that stands for a whole answer',
    'notifications',
    { notifications: null },
    { notifications: [], meta: {} },
  ],
  [
    'a missing person has no name',
    'notifications',
    { notifications: [{ body: 'Lunch', actor: null, meta: {} }], meta: {} },
    { notifications: [{ body: 'Lunch', actor: { name: '' }, meta: {} }], meta: {} },
  ],
  [
    'a date that no calendar has and a time that no clock shows are none',
    'extraDayRequests',
    {
      requests: [{ date: '2026-13-45', start_time: '99:99', pick_up_time: '24:00' }],
      days: ['2026-02-28', '2026-00-01'],
    },
    { requests: [{ pick_up_time: '24:00', child_details: { name: '' } }], days: ['2026-02-28'], meta: {} },
  ],
  ['what was asked for is there or not', 'student', { child: null }, {}],
  [
    'a record under a name that is a list elsewhere',
    'assetVisibilityDetails',
    { roles: 'Teacher', users: { parent: [], teacher: null } },
    { roles: 'Teacher', users: { parent: [] } },
  ],
  ['a PIN without children stays without', 'pinAuthenticationMyChildren', { children: null }, {}],
  [
    'people by their roles',
    'assetVisibilityDetails',
    { users: { parent: [{ _id: '1' }] } },
    { users: { parent: [{ _id: '1' }] } },
  ],
  ['an answer that belongs to another endpoint', 'createCamp', { camps: null, done: true }, { camps: [], done: true }],
])('%s', (_, endpoint, answer, read) => {
  const type = endpoint === 'createCamp' ? 'mutation' : 'query'
  expect(readAnswer(answer, { endpoint, type })).toEqual(read)
})

test('a record that is sent back whole carries no list that the school hasn’t sent', async () => {
  const { camp, updateCamp } = campsApi.endpoints
  const { store, sent } = openStore({
    'GET /camps/1': { json: { camp: { ref_id: '1', dates: null, attachments: [] } } },
    'PUT /camps/1': {},
  })
  const { data } = await store.dispatch(camp.initiate({ campId: '1' }))
  expect(data!.camp.dates).toEqual([])
  await store.dispatch(updateCamp.initiate({ campId: '1', body: data! }))
  expect(sent[1]!.body).toEqual({ camp: { ref_id: '1', attachments: [] } })
})
