import type { TeacherSummary, User } from '@/core/api/users'
import { fullName } from './fullName'
import { ownEmail } from './ownEmail'

/** What lists show of somebody. Teachers come as flat records, everybody else with a profile. */
export function factsOf(person: User | TeacherSummary) {
  if (!('profile' in person)) {
    const { ref_id: id, name, official_email: email, avatar, phone } = person
    return { id, name, email, photo: avatar?.url, phone }
  }
  const { _id: id, email, profile } = person
  return { id, name: fullName(profile), email: ownEmail(email), photo: profile.avatar?.url, phone: profile.phone }
}
