/*
 * Talks to the school's interface without a browser and checks who may read or change what, and
 * what a change does to other records. A `Line` is a signed-in connection that takes a method with
 * a path and, where needed, a body. It gives back the answer's data, or the message as a string
 * when the school refuses, so refusals are matched as text and don't throw. Tests often try the
 * refused requests first and go on from the untouched records. Ids are computed from the seeds'
 * own keys, so nobody has to be looked up.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import { today } from '../sandbox/days.mts'
import { idOf } from '../sandbox/seeds/ids.mts'
import { filterOf, type Line, openLine, openSchool, site } from './school.mts'

openSchool()

const personId = (name: string) => idOf(`${name}@oakvane.test`)
/**
 * "teacher" is Noa Steiner's sign-in name. The cast tells the compiler that there are four
 * entries, since `map` gives an array of unknown length.
 */
const [noa, ana, grace, yannick] = ['teacher', 'ana.ferreira', 'grace.whitfield', 'yannick.favre'].map(personId) as [
  string,
  string,
  string,
  string,
]
/**
 * A child's key joins the name with the address of a parent, so both parts must match the seeds
 * exactly.
 */
const [lena, jana] = [idOf('Lena Brunner of parent@oakvane.test'), idOf('Jana Keller of parent2@oakvane.test')]
const forbidden = /not allowed/

/**
 * Only the fields passed in are sent, so the tests can see which of them the school takes and
 * which it passes over.
 */
const changeProfile = (who: Line, id: string, profile_attributes: object) =>
  who(`PUT /users/${id}/update_profile`, { user: { profile_attributes } })
/**
 * The search gives rooms without their members, so the first match is read again by its reference.
 * The name has to match a group, or `rooms[0]` is undefined and this throws.
 */
const readGroup = async (who: Line, name: string) => {
  const { rooms } = await who(`GET /groups/rooms?query=${name}`)
  return (await who(`GET /groups/${rooms[0].ref_id}`)).group
}
const namesOf = (people: { name: string }[]) => people.map(({ name }) => name)

test('employment, pay and PINs are told to their owner and to administrators alone', async () => {
  const [parent, colleague, owner, office] = [
    await openLine('parent'),
    await openLine('ana.ferreira'),
    await openLine('grace.whitfield'),
    await openLine('admin'),
  ]
  // The pattern looks for field names in the raw JSON, which finds them at any depth and even when
  // their value is null.
  const secrets =
    /monthly_salary|bank_account|ahv_number|residence_permit|discount_type|attendance_pin_code|date_of_entry/
  // Read by an administrator, who may see these fields on a single person. Lists have to leave
  // them out even so.
  for (const list of ['/admins', '/teachers', '/parents', '/authorized_pickups', '/roles'])
    assert.doesNotMatch(JSON.stringify(await office(`GET ${list}?per_page=100`)), secrets, list)
  assert.doesNotMatch(JSON.stringify(await parent('GET /admins')), secrets)
  assert.match(await parent(`GET /users/${grace}`), forbidden)
  assert.match(await parent('GET /teachers'), /Only the school’s staff/)

  const seen = async (who: Line) => (await who(`GET /users/${grace}`)).user
  assert.doesNotMatch(JSON.stringify(await seen(colleague)), secrets)
  for (const who of [owner, office]) assert.equal((await seen(who)).profile.monthly_salary, '6200')
  // Despite the name, `group_ids` holds the names of the groups here.
  assert.deepEqual((await seen(office)).group_ids, ['Beech', 'Cedar', 'Hazel'])

  // Nobody raises their own discount, whatever the form sends back; a salary is typed as it stands in the contract.
  await changeProfile(owner, grace, { monthly_salary: '6500', discount_type: 100, attendance_pin_code: '000000' })
  const { profile } = await seen(office)
  // The salary is taken over as 6500. The discount stays at 50 although 100 was sent, and the PIN
  // isn't shown to the office at all. Fields that the sender may not set are dropped without
  // refusing the rest.
  assert.deepEqual(
    [profile.monthly_salary, profile.discount_type, profile.attendance_pin_code],
    ['6500', 50, undefined],
  )
  assert.match(await changeProfile(colleague, grace, { phone: '1' }), forbidden)
  // A teacher may not edit a colleague but may edit a parent. Of the three fields only the
  // workplace arrives: the discount stays unset and Jonas remains the paying parent.
  await changeProfile(colleague, personId('parent2'), { workplace: 'Bakery', discount_type: 100, primary: false })
  const { profile: jonas } = (await office(`GET /users/${personId('parent2')}`)).user
  assert.deepEqual([jonas.workplace, jonas.discount_type, jonas.primary], ['Bakery', undefined, true])
})

test('whoever is invited is expected until a password is set, and stands in a list of their own', async () => {
  const office = await openLine('admin')
  // Gives the invitation status of everybody who matches "lou". Without a state no filter is sent,
  // so the search isn't narrowed to one list.
  const find = async (state?: string[]) => {
    const { users } = await office(`GET /parents?query=lou&${state ? filterOf({ state }) : ''}`)
    return users.map((user: { invitation_status: string }) => user.invitation_status)
  }
  const profile_attributes = { first_name: 'Lou', last_name: 'Moser', relation: 'Mother' }
  // Written with a capital on purpose: the mails are later found under the address in lower case.
  const user = { email: 'Lou@oakvane.test', role_name: 'parent', profile_attributes, sex: 'female' }
  await office('POST /users/invitation', { user: { ...user, children: [lena, jana] } })
  assert.match(await office('POST /users/invitation', { user }), /already taken/)
  // While pending she appears in the unfiltered search and under "reinvite", but not under
  // "active".
  assert.deepEqual([await find(), await find(['reinvite']), await find(['active'])], [['pending'], ['pending'], []])

  const { users } = await office('GET /parents?query=lou')
  assert.deepEqual(namesOf(users[0].children), ['Lena Brunner', 'Jana Keller'])
  const id = users[0]._id
  assert.equal((await office(`GET /users/${id}`)).user.profile.sex, 'female')
  await office(`POST /users/${id}/re_invite`)
  const mails: { to: string; text: string }[] = await (await fetch(`${site}/sandbox/mails`)).json()
  // The mails stand in the order they were sent: `tokens[0]` comes from the first invitation and
  // `tokens[1]` from the repeated one, which makes the first too old.
  const tokens = mails
    .filter(({ to }) => to === 'lou@oakvane.test')
    .map(({ text }) => new URL(text).searchParams.get('token'))
  // The sandbox's captcha page hands its token over in a script, from which the pattern takes it.
  // The action in the address belongs to the form being sent.
  const captcha = await (await fetch(`${site}/sandbox/captcha?action=resetPassword`)).text()
  const accept = (invitation_token: unknown) =>
    office('PUT /users/invitation', {
      user: { invitation_token, password: 'Welcome!2026', password_confirmation: 'Welcome!2026' },
      recaptcha_token: /postMessage\('([^']+)'/.exec(captcha)![1],
    })
  assert.match(await office(`GET /users/validate_token?type=invitation_token&token=${tokens[0]}`), /too old/)
  await accept(tokens[1])
  // Setting the password moves her from one list to the other, and from then on she can't be
  // invited again.
  assert.deepEqual([await find(['reinvite']), await find(['active'])], [[], ['accepted']])
  assert.match(await office(`POST /users/${id}/re_invite`), /accepted the invitation already/)
})

test('a teacher goes when colleagues have taken over, and the children keep a parent', async () => {
  const [office, teacher] = [await openLine('admin'), await openLine('grace.whitfield')]
  const setState = (id: string, state: string, new_assignees?: string[]) =>
    office(`PUT /users/${id}/state_updater`, { user: { state, new_assignees } })
  assert.match(await setState(personId('admin'), 'archive'), /can’t remove yourself/)
  // Grace still has classes, so an empty list of successors is refused, and so is one that names
  // herself. Neither attempt changes anything, which the real handover below relies on.
  assert.match(await setState(grace, 'archive', []), /who takes over the classes of Grace Whitfield/)
  assert.match(await setState(grace, 'archive', [grace]), /Only teachers who are here/)
  assert.match(await teacher(`PUT /users/${ana}/state_updater`, { user: { state: 'archive' } }), forbidden)

  await setState(grace, 'archive', [ana, yannick])
  assert.match(await teacher('GET /users/current'), /need to sign in/)
  // Both successors get every class she had, and not a share each: Yannick ends up with Beech,
  // Cedar and Hazel, and Ana is found in Hazel as well.
  assert.deepEqual(namesOf((await readGroup(office, 'Beech')).teachers), ['Ana Ferreira', 'Yannick Favre'])
  const { rooms } = await office(`GET /teachers/${yannick}/assigned_classes`)
  assert.deepEqual(namesOf(rooms), ['Beech', 'Cedar', 'Hazel'])
  // `rooms` comes sorted by name, so index 2 is Hazel here and index 0 is Beech below.
  const inHazel = await office(`GET /teachers?${filterOf({ state: null, group: [rooms[2]._id] })}`)
  assert.deepEqual(namesOf(inHazel.users), ['Ana Ferreira', 'Yannick Favre'])
  await setState(grace, 'active')
  // Coming back doesn't undo the handover: she is active again with no class.
  assert.equal((await office('GET /teachers?query=grace')).users[0].room_count, 0)

  // She is given Beech once more, because somebody without classes could be deleted without naming
  // a successor. Here the successors are sent as `ids`, not as `new_assignees`.
  await office(`PUT /teachers/${grace}/change_rooms`, { user: { group_ids: [rooms[0]._id] } })
  assert.deepEqual((await office('GET /teachers?query=grace')).users[0].rooms, [rooms[0]])
  assert.match(await office(`DELETE /teachers/${grace}`, { user: { ids: [] } }), /who takes over/)
  await office(`DELETE /teachers/${grace}`, { user: { ids: [noa] } })
  assert.ok(namesOf((await readGroup(office, 'Beech')).teachers).includes('Noa Steiner'))

  // This parent is the only one some child has, so the deletion is refused. The other may go
  // because Tobias remains for Lena.
  assert.match(await office(`DELETE /users/${personId('parent2')}`), /only parent/)
  await office(`DELETE /users/${personId('parent')}`)
  assert.deepEqual(namesOf((await office(`GET /children/${lena}`)).child.parents), ['Tobias Brunner'])
  const thisYear = filterOf({ period: 'yearly', billing_start_date: today() })
  // The family's bills outlive the deleted parent.
  assert.ok((await office(`GET /bills?query=brunner&${thisYear}`)).meta.total > 0)
})

type Action = { _id: string; name: string; enabled: boolean }
type Module = { name: string; actions: Action[] }

test('what changes for a role changes for everybody who has it, and for nobody else', async () => {
  const [chief, office, teacher] = [await openLine('superadmin'), await openLine('admin'), await openLine('teacher')]
  const read = async (id: string) =>
    (await chief(`GET /permission_set/access_matrices?permissionable_id=${id}`)).permission_set
  /** Switches actions in a set, sending only their modules. */
  async function change(who: Line, id: string, switches: Record<string, boolean>, isWhole = true) {
    // The set is read afresh before each change, because the rest of it has to be sent back as it
    // was read.
    const { permission_set_id, permissions, ...set } = await read(id)
    const changed = (permissions as Module[]).filter(({ actions }) => actions.some(({ name }) => name in switches))
    const permissions_attributes = changed.map(({ actions, ...module }) => ({
      ...module,
      actions_attributes: actions.map(action => ({ ...action, enabled: switches[action.name] ?? action.enabled })),
    }))
    // With `isWhole` off, the set's other fields are left out, which the school is expected to
    // refuse.
    const permission_set = { ...(isWhole && set), permissions_attributes }
    return who(`PUT /permission_set/${permission_set_id}`, { permission_set })
  }
  // A right that is missing and one that is switched off both give false.
  const holds = async (id: string, right: string) =>
    ((await read(id)).permissions as Module[]).some(({ actions }) =>
      actions.some(({ name, enabled }) => enabled && name === right),
    )
  const { roles } = await chief('GET /roles')
  const roleId = (wanted: string) => roles.find(({ name }: { name: string }) => name === wanted)._id

  // An administrator may not change the role of administrators, so only the chief's line can do it
  // below.
  assert.match(await change(office, roleId('admin'), { 'bill.view': false }), forbidden)
  assert.match(await teacher(`GET /permission_set/access_matrices?permissionable_id=${ana}`), forbidden)
  assert.match(await change(chief, roleId('admin'), { 'bill.view': false }, false), /come back as they were read/)
  await change(chief, roleId('admin'), { 'bill.view': false, 'group.update': false })
  assert.match(await office('POST /bills/reconcile'), forbidden)
  assert.equal(await holds(personId('admin'), 'lead.view'), true, 'in a module that wasn’t sent')

  // Granted to Noa alone. Her own line, "teacher", can read the parents right away without signing
  // in again.
  await change(office, noa, { 'user.view.parent': true })
  assert.ok((await teacher('GET /parents')).users)
  await change(office, roleId('teacher'), { 'user.view.admin': true })
  // Read after the role was changed. Noa keeps the right given to her alone, Yannick doesn't have
  // it, and he does have the one given to the role: true, false, true.
  const own = [await holds(noa, 'user.view.parent'), await holds(yannick, 'user.view.parent')]
  assert.deepEqual([...own, await holds(yannick, 'user.view.admin')], [true, false, true])
})

test('a child’s only group is its default one, and whoever loses that gets the next', async () => {
  const [office, teacher] = [await openLine('admin'), await openLine('teacher')]
  const readRooms = async (id: string) => {
    const { rooms } = (await office(`GET /children/${id}`)).child
    // The default group is marked with a star, so "Maple*" is the default and "Oak" an ordinary
    // one.
    return rooms.map(({ name, primary }: { name: string; primary: boolean }) => `${name}${primary ? '*' : ''}`)
  }
  const acorn = await readGroup(office, 'Acorn')
  const members = acorn.students as { _id: string; name: string; group_membership_id: string }[]
  const member = members.find(({ name }) => name === 'Lena Brunner')!
  // Leaving takes the id of the membership together with `_destroy`, while joining takes just the
  // child's id, as for Jana in the next line.
  const remove = { _id: member.group_membership_id, child_id: member._id, _destroy: true }
  const group = { ...acorn, capacity: '20', group_memberships_attributes: [{ child_id: jana }, remove] }
  assert.match(await teacher(`PUT /groups/${acorn.ref_id}`, { group }), forbidden)
  await office(`PUT /groups/${acorn.ref_id}`, { group })
  // Lena loses Acorn, her default, and Maple moves up in its place. Jana already has a default, so
  // Acorn joins Cedar without a star.
  assert.deepEqual(
    [await readRooms(lena), await readRooms(jana)],
    [
      ['Maple*', 'Oak'],
      ['Cedar*', 'Acorn'],
    ],
  )
  const { student_count, capacity } = (await office('GET /groups/rooms?query=acorn')).rooms[0]
  // One child left and one came, so the count is what it was. The capacity was sent as the text
  // "20" and comes back as a number.
  assert.deepEqual([student_count, capacity], [members.length, 20])

  const nils = idOf('Nils Brunner of parent@oakvane.test')
  const fresh = { name: 'Quince', email: 'quince@oakvane.test', phone: '+41445550199', capacity: '9', user_ids: [ana] }
  await office('POST /groups', {
    group: { ...fresh, type: 'room', group_memberships_attributes: [{ child_id: nils }] },
  })
  // Nils is put in one group at its founding, without a word about a default. Being his only one,
  // it becomes that by itself.
  assert.deepEqual(await readRooms(nils), ['Quince*'])
  assert.deepEqual(namesOf((await readGroup(office, 'Quince')).teachers), ['Ana Ferreira'])
})

test('the paying parent stands first, the family starts a lead, and a PIN is renewed by right', async () => {
  const [office, parent, teacher] = [await openLine('admin'), await openLine('parent'), await openLine('teacher')]
  const pay = (who: Line, email: string) =>
    who('PUT /parents/update_primary_parent', { profile: { email: `${email}@oakvane.test`, payee: true } })
  const readTree = async (name: string) => (await office(`GET /users/${personId(name)}/family_tree`)).family_members
  const payers = async () =>
    (await readTree('parent')).map(({ profile }: { profile: { first_name: string; primary?: boolean } }) => [
      profile.first_name,
      profile.primary,
    ])
  assert.match(await pay(teacher, 'partner'), /Only administrators/)
  await pay(office, 'partner')
  const others = [
    ['Elsbeth', undefined],
    ['Hans', undefined],
  ]
  // The family tree keeps its order and only the mark moves: naming Tobias takes it from Mara in
  // the same request. The other two relatives carry no mark at all.
  assert.deepEqual(await payers(), [['Mara', false], ['Tobias', true], ...others])
  // On the child's record the payer does come first, unlike in the tree.
  assert.equal((await parent(`GET /children/${lena}`)).child.parents[0].name, 'Tobias Brunner')
  await pay(office, 'parent')
  assert.deepEqual(await payers(), [['Mara', true], ['Tobias', false], ...others])
  // A tree starts with the person it is asked for, so Tobias leads his own although Mara pays
  // again.
  assert.equal((await readTree('partner'))[0].profile.first_name, 'Tobias', 'who asks for places')

  const captcha = await (await fetch(`${site}/sandbox/captcha?action=addChildren`)).text()
  const body = {
    lead: {
      parents: ['parent', 'partner'].map(name => ({ basic_profile: { email: `${name}@oakvane.test` } })),
      public: false,
    },
    recaptcha_token: /postMessage\('([^']+)'/.exec(captcha)![1],
  }
  // Refused for want of the right, this request leaves the captcha token unused, so the office can
  // send the same body next. After that success the token is spent, and a third attempt is taken
  // for a machine.
  assert.match(await teacher('POST /leads', body), forbidden)
  const { id } = await office('POST /leads', body)
  await pay(office, 'partner')
  // Tobias became the payer after the lead was made, and its invoice address follows him.
  assert.equal((await office(`GET /leads/${id}`)).lead.invoice_email, 'partner@oakvane.test')
  assert.match(await office('POST /leads', body), /make sure that you are a person/)

  // Read over the parent's own line, because a PIN is told to its owner.
  const readPin = async () => (await parent('GET /users/current')).user.profile.attendance_pin_code
  const before = await readPin()
  const url = `PUT /users/${personId('parent')}/regenerate_attendance_pin_code`
  assert.match(await teacher(url), forbidden)
  await office(url)
  // Renewing gives six digits again. The old PIN is kept in `before`, since the new one must also
  // differ from it.
  assert.match(await readPin(), /^\d{6}$/)
  assert.notEqual(await readPin(), before)
})
