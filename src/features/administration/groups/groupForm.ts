import type { Attachment } from '@/core/api/attachments'
import type { Group, GroupBody } from '@/core/api/groups'
import type { StudentStage } from '@/core/enums/students'

/** Somebody who is listed in the form of a group. */
export type Member = {
  ref_id: string
  name: string
  avatar?: Attachment | null
  /** Of a child only. */
  stage?: StudentStage
}

type Membership = { _id: string; child_id: string }

/**
 * What the form of a group holds. Each list of members carries what the school knew when it was taken from its records:
 * what is read later must not decide who has been removed.
 */
export type GroupValues = Record<'name' | 'email' | 'phone' | 'capacity', string> & {
  students: { members: Member[]; memberships: Membership[] }
  staff: { members: Member[]; user_ids: string[] }
}

/** What the form starts from: a group of the school, or nothing. */
export function toValues({
  name = '',
  email = '',
  phone,
  capacity,
  students = [],
  teachers = [],
  user_ids = [],
}: Partial<Group> = {}): GroupValues {
  return {
    name,
    email,
    phone: phone || '+41',
    // As a number, 0 would count as missing.
    capacity: String(capacity ?? ''),
    students: {
      members: students.map(({ _id, name, avatar, stage }) => ({ ref_id: _id, name, avatar, stage })),
      memberships: students.map(({ _id, group_membership_id }) => ({ _id: group_membership_id, child_id: _id })),
    },
    staff: { members: teachers.map(({ _id, name, avatar }) => ({ ref_id: _id, name, avatar })), user_ids },
  }
}

/** What travels. Whatever else the school knows of the group goes back as it came. */
export function toBody({ students, staff, ...fields }: GroupValues, group?: Group): GroupBody {
  const { members, memberships } = students
  const removed = memberships.filter(({ child_id }) => !members.some(({ ref_id }) => ref_id === child_id))
  return {
    group: {
      ...group,
      ...fields,
      user_ids: staff.user_ids,
      group_memberships_attributes: [
        // Who comes back after having been taken out keeps the old membership.
        ...members.map(({ ref_id }) => ({
          _id: memberships.find(({ child_id }) => child_id === ref_id)?._id,
          child_id: ref_id,
        })),
        ...removed.map(membership => ({ ...membership, _destroy: true as const })),
      ],
      type: 'room',
    },
  }
}

type MemberList = { members: readonly Member[] }

/** Whether two lists of the form hold the same people, in whatever order. A form asks before it knows its first values. */
export const haveSameMembers = (a?: MemberList, b?: MemberList) =>
  a?.members.length === b?.members.length && !!a?.members.every(member => isAmong(b!.members, member))

export const isAmong = (members: readonly Member[], { ref_id }: Pick<Member, 'ref_id'>) =>
  members.some(member => member.ref_id === ref_id)
