import { openStore } from '../../../test/school'
import { TimePeriods } from '../enums/attendance'
import type { BillState } from '../enums/bills'
import { billsApi } from './bills'

test.each<[BillState, string[]]>([
  ['paid', ['2027-01-04', '2026-12-31']],
  ['cancelled', ['2027-01-04']],
])('%s bills are read by %j, and one that both years answer counts once', async (state, days) => {
  const answer = { bills: [{ _id: 'camp', ref_id: 'camp', state, tag: 'camp' }], meta: { total: 1, next: null } }
  const { store, sent } = openStore({ 'GET /bills': { json: answer } })
  const filter = { state, stage: null, period: TimePeriods.YEARLY, billing_start_date: '2027-01-04', tag: [] }
  const { data } = await store.dispatch(billsApi.endpoints.allBills.initiate(filter))
  expect(data).toHaveLength(1)
  expect(sent.map(({ query }) => /billing_start_date%22%3A%22([\d-]+)/.exec(query)?.[1])).toEqual(days)
})
