import type { Bill, BillFilter } from '../../src/core/api/bills.ts'
import type { User } from '../../src/core/api/users.ts'
import { markBill } from '../bills.mts'
import { periodAround } from '../days.mts'
import { childById, nameOf } from '../families.mts'
import { finds, pageOf, passes, readList } from '../lists.mts'
import { guarded, mayDo, Refusal } from '../rest.mts'
import { school } from '../school.mts'
import type { StoredBill } from '../seeds/bills.mts'

function actorOf({ child_id, parent_ids }: StoredBill): Bill['actor'] {
  if (!child_id) {
    // They may have left the school since.
    const profile = school.people.find(({ _id }) => parent_ids.includes(_id))?.profile
    if (!profile) return { name: 'Former parent' }
    return { name: nameOf(profile), phone: profile.phone, avatar: profile.avatar }
  }
  const { basic_profile: profile } = childById(child_id)
  return { name: nameOf(profile), stage: profile.stage, dob: profile.dob, avatar: profile.avatar }
}

const showBill = (bill: StoredBill): Bill => {
  const { child_id: _, parent_ids: __, isTransferred: ___, ...shown } = bill
  return { ...shown, actor: actorOf(bill) }
}

/** The office sees every bill, parents see their own. */
const seenBills = (user: User) =>
  mayDo(user, 'bill.view') ? school.bills : school.bills.filter(({ parent_ids }) => parent_ids.includes(user._id))

guarded('GET /bills', ({ query }, user) => {
  const list = readList(query)
  const { state, tag, period, billing_start_date } = list.filter as Partial<BillFilter>
  const [first, last] = periodAround(String(billing_start_date), period)
  const found = seenBills(user)
    .filter(bill => {
      const day = bill.billing_start_date ?? bill.issue_date!
      return (!state || bill.state === state) && passes(tag, bill.tag) && first <= day && day <= last
    })
    .map(showBill)
    .filter(({ actor }) => finds(list.search, actor!.name))
    .sort((a, b) => b.issue_date!.localeCompare(a.issue_date!))
  return pageOf('bills', found, list)
})

guarded(
  'PUT /bills/:id',
  ({ params, body }) => {
    const bill = school.bills.find(({ ref_id }) => ref_id === params.id)
    if (!bill) throw new Refusal(404, 'There is no such bill.')
    if (!['paid', 'pending', 'overdue', 'cancelled'].includes(body?.state))
      throw new Refusal(422, 'A bill can’t be in such a state.')
    markBill(bill, body.state)
    return {}
  },
  'bill.view',
)

guarded(
  'POST /bills/reconcile',
  () => {
    for (const bill of school.bills) {
      if (bill.isTransferred && bill.state !== 'paid') markBill(bill, 'paid', 'Bank transfer')
    }
    return {}
  },
  'bill.view',
)
