import type { Student } from '@/core/api/children'
import type { StudentBasicProfile } from '@/core/api/records'
import { StudentStatus } from '@/core/enums/students'
import { nameValue } from '@/core/texts/nameValue'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { DateUtils } from '@/core/utils/DateUtils'
import { fullName } from '@/core/utils/fullName'
import { StudentUtils } from '@/core/utils/StudentUtils'
import type { InformationRow } from '@/ui/layout/InformationRows'

const { joinTruthyStrings } = ArrayUtils
const { formatDate, formatLongDate } = DateUtils
const { birthAndAge } = StudentUtils

type Profile = StudentBasicProfile

/** "Toddler, 3rd Mar, 2021 (2 years, 5 months)" */
export const stageAndAge = ({ stage, dob }: Pick<Profile, 'stage' | 'dob'>) =>
  joinTruthyStrings([nameValue(stage), birthAndAge(dob)], ', ')

/** "Mara Brunner (Mother - Custodian)", for each parent. */
export const describeParents = ({ parents = [], custody = [] }: Student) =>
  parents.map(({ _id, name, relation }) => {
    const isCustodian = custody.some(custodian => custodian._id === _id)
    const about = joinTruthyStrings([relation, isCustodian && 'Custodian'], ' - ')
    return about ? `${name} (${about})` : name
  })

/** What a family reads about its child on a phone. */
export function listBasics(child: Student): InformationRow[] {
  const profile = child.basic_profile
  const { gender, dob, languages, stage, school_leaving_date, meal_subscription } = profile
  const unknown = 'N/A'
  return [
    { title: 'LABEL_NAME', value: fullName(profile) || unknown },
    { title: 'LABEL_GENDER', value: gender || unknown },
    { title: 'LABEL_DOB', value: birthAndAge(dob) || unknown },
    { title: 'LABEL_LANGUAGE', value: languages?.join(', ') ?? unknown },
    { title: 'LABEL_AGE_GROUP', value: stage?.toUpperCase() || unknown },
    { title: 'LABEL_SCHOOL_LEAVING_DATE', value: school_leaving_date ? formatDate(school_leaving_date) : unknown },
    { title: 'LABEL_MEAL_SUBSCRIPTION', value: nameValue(meal_subscription) || '-' },
    { title: 'LABEL_PARENTS', value: describeParents(child).join('\n') },
  ]
}

/** What stands about a child on a large screen, where the staff read it, too. */
export function listDetails(child: Student): InformationRow[] {
  const { dob, languages, stage, start_date, school_leaving_date, meal_subscription } = child.basic_profile
  const longDate = (date?: string) => date && formatLongDate(date)
  const rooms = child.rooms?.map(({ name }) => name).join(', ')
  const rows: InformationRow[] = [
    { title: 'LABEL_NAME', value: fullName(child.basic_profile) },
    { title: 'Age Group', value: nameValue(stage) },
    { title: 'LABEL_STATUS', value: nameValue(child.state) },
    ...ArrayUtils.returnIf(rooms, { title: 'LABEL_GROUP', value: rooms }),
    { title: 'LABEL_DATE_OF_BIRTH', value: longDate(dob) },
    { title: 'LABEL_PARENTS', value: describeParents(child).join(', ') },
    { title: 'LABEL_ENROLLED_ON', value: longDate(start_date) },
    { title: 'LABEL_SCHOOL_LEAVING_DATE', value: longDate(school_leaving_date) },
    { title: 'LABEL_LANGUAGE', value: languages?.join(', ') },
    { title: 'LABEL_CATERED_LUNCH', value: nameValue(meal_subscription) },
  ]
  return rows.map(row => ({ ...row, value: row.value || '-' }))
}

/** The profile of a child who has left the school stays as it was. */
export const mayEditProfile = ({ state }: Student) => state !== StudentStatus.TERMINATE
