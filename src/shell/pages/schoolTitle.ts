import { translate } from '@/core/texts/translate'
import { StringUtils } from '@/core/utils/StringUtils'

/** "Students at Oakvane" */
export const schoolTitle = (school = '') =>
  translate('LABEL_STD_OF_LUMENFOLD', { manifestName: StringUtils.capitalizeFirstLetter(school) })
