import { ArrayUtils } from './ArrayUtils'

/** "Mara Brunner"; a part that is missing leaves no gap. */
export const fullName = ({ first_name, last_name }: { first_name?: string; last_name?: string }) =>
  ArrayUtils.joinTruthyStrings([first_name, last_name])
