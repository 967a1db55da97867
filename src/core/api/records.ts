import type { MealSubscriptionType } from '../enums/meals'
import type { StudentStage } from '../enums/students'
import type { Attachment } from './attachments'

// The small records of which those of children, rooms and people consist.

/** Who a child is. Fields that the app doesn't know travel back as they came. */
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
