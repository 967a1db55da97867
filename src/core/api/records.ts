import type { MealSubscriptionType } from '../enums/meals'
import type { StudentStage } from '../enums/students'
import type { Attachment } from './attachments'

// The two ids of a record. Its `ref_id` names it in addresses, requests and filters; its `_id` only tells the rows of a
// list apart. What has no `ref_id` goes by its `_id`, and so does whatever stands within another record.
//
// Exceptions: a `Student`, and a family's own request for another care plan, are named by their `_id`, and so is the camp
// in whose details a child's place is looked up. The school knows a child, a room and a camp by either id, so the same one
// may stand under two of them: mind that where you compare.

// The small records of which those of children, rooms and people consist.

/**
 * Who a child is. Fields that the app doesn't know travel back as they came.
 *
 * A new field also belongs to what families and staff read (`listBasics` and `listDetails` in `children/family/childTexts`),
 * to the form that changes it (`children/editors/EditChildInfo`), and to the enrolment of a child: its page
 * (`enrolment/form/AddChildScreen`), what that starts from (`emptyChild` in `core/store/leadFormSlice`), and what the
 * family reads once more before it sends all (`enrolment/onboarding/ChildrenReviewPanel`).
 */
export type StudentBasicProfile = {
  first_name: string
  last_name?: string
  gender?: string
  dob?: string
  stage: StudentStage
  languages?: string[]
  start_date?: string
  school_leaving_date?: string
  meal_subscription?: MealSubscriptionType | ''
  avatar?: Attachment | null
  cover_photo?: Attachment | null
}

/** A child's place in a room; one of a child's rooms is the primary one. */
export type GroupMembership = {
  _id: string
  name: string
  primary?: boolean
  email?: string
  phone_number?: string
  avatar?: Attachment | null
  group_membership_id?: string
}

/** The compact person that other records hold. */
export type UserSummary = {
  _id: string
  name: string
  avatar?: Attachment | null
  email?: string
  phone?: string
  relation?: string
  /** True for the parent who pays the family's bills. */
  primary?: boolean
}
