import type { StudentStage } from '@/core/enums/students'
import { nameValue } from '@/core/texts/nameValue'
import { type DateInput, DateUtils } from '@/core/utils/DateUtils'
import { PhoneUtils } from '@/core/utils/PhoneUtils'
import { Person } from './Person'

type StudentInfoCardProps = {
  name: string
  stage?: StudentStage
  dob?: DateInput
  avatarUrl?: string | null
  /** Takes the place of stage and age. */
  phone?: string
}

/** A child in a list of the staff. */
export function StudentInfoCard({ name, stage, dob, avatarUrl, phone }: StudentInfoCardProps) {
  const stageAndAge = [nameValue(stage), dob && `(${DateUtils.formatToAge(dob)})`].filter(Boolean).join(' ')
  return (
    <Person
      size="xs"
      name={name}
      nameLength={20}
      photo={avatarUrl}
      about={PhoneUtils.formatPhoneNumber(phone) || stageAndAge}
    />
  )
}
