import { StudentStage } from '../enums/students'
import { DateUtils } from './DateUtils'
import { dayjs } from './dates'

export const StudentUtils = {
  /** "3rd Mar, 2021 (2 years, 5 months)" */
  birthAndAge: (dob?: string) => dob && `${DateUtils.formatDate(dob)} (${DateUtils.formatToAge(dob)})`,

  /** The stage in which a child starts, with its age range; nothing while a date is missing. */
  getChildStage(birthDate?: string, startDate?: string): { stage: StudentStage; range: string } | undefined {
    if (!birthDate || !startDate) return undefined
    const months = dayjs(startDate).diff(birthDate, 'month')
    if (months >= 0 && months < 18) return { stage: StudentStage.NIDO, range: '3 to 18 months' }
    if (months >= 18 && months < 36) return { stage: StudentStage.TODDLER, range: '18 months to 3 years' }
    if (months >= 36 && months < 72) return { stage: StudentStage.PRIMARY, range: '3 to 6 years' }
    return { stage: StudentStage.ELEMENTARY, range: '6 to 9 years' }
  },
}
