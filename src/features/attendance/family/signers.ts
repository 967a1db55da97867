import type { AttendanceTransaction, Signer } from '@/core/api/attendance'
import { translate } from '@/core/texts/translate'
import { ArrayUtils } from '@/core/utils/ArrayUtils'

/** "Mara Brunner (Mother)"; empty when nobody is known. */
export function describeSigner({ name, relation }: Signer = {}) {
  const role = relation === 'SCHOOL_PERSONNEL' ? translate('LABEL_SCHOOL_PERSONNEL') : relation
  return ArrayUtils.joinTruthyStrings([name, role && `(${role})`])
}

/** The last sign-in or sign-out of a day. Who came back and is still in hasn't been signed out. */
export function latestSigning(transactions: AttendanceTransaction[] | undefined, isSignIn: boolean) {
  const { entry_data, exit_data } = transactions?.at(-1) ?? {}
  return isSignIn
    ? { time: entry_data?.sign_in_time, by: describeSigner(entry_data?.by) }
    : { time: exit_data?.sign_out_time, by: describeSigner(exit_data?.by) }
}
