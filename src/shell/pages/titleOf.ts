import type { Student } from '@/core/api/children'
import { translate } from '@/core/texts/translate'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { fullName } from '@/core/utils/fullName'

/** What a page about a child is called: "Ida Brunner, Health"; `section` is a text key. */
export const titleOf = ({ basic_profile }: Pick<Student, 'basic_profile'>, section: string) =>
  ArrayUtils.joinTruthyStrings([fullName(basic_profile), translate(section)], ', ')
