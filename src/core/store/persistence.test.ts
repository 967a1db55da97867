import AsyncStorage from '@react-native-async-storage/async-storage'
import { openStore } from '../../../test/school'
import { leadFormActions } from './leadFormSlice'

const key = 'persist:root'
const settled = () => new Promise(done => setTimeout(done))

test('the enrolment draft survives a restart, and fields that are new since then begin empty', async () => {
  await AsyncStorage.setItem(key, JSON.stringify({ leadForm: { invoice_email: 'mara@oakvane.test' } }))
  const first = openStore({})
  expect(first.persistor.isRestored()).toBe(false)
  await settled()
  expect(first.persistor.isRestored()).toBe(true)
  expect(first.store.getState().leadForm).toMatchObject({ invoice_email: 'mara@oakvane.test', authorized_pickups: [] })

  first.store.dispatch(leadFormActions.upsertLeadForm({ discount_code: 'STAFF', invoice_email_index: 0 }))
  await settled()
  const second = openStore({})
  await settled()
  expect(second.store.getState().leadForm).toMatchObject({ discount_code: 'STAFF', invoice_email_index: 0 })
})

test.each([
  '{"leadForm":',
  '"text"',
  '{"leadForm":5}',
  '{"leadForm":{"parents":"none"}}',
  '{"leadForm":{"parents":null}}',
])('a damaged draft %s begins anew', async stored => {
  await AsyncStorage.setItem(key, stored)
  const { store, persistor } = openStore({})
  const initial = store.getState().leadForm
  await settled()
  expect(persistor.isRestored()).toBe(true)
  expect(store.getState().leadForm).toEqual(initial)
})

test('a storage that can’t be read keeps nobody waiting', async () => {
  jest.mocked(AsyncStorage.getItem).mockRejectedValueOnce(new Error('broken'))
  const { persistor } = openStore({})
  await settled()
  expect(persistor.isRestored()).toBe(true)
})
