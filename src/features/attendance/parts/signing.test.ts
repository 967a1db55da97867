/*
 * Checks that `asItStands` finds the newer record by its id, and hands back the very object it was
 * given when that has no id.
 */
import type { Attendance } from '@/core/api/attendance'
import { asItStands } from './signing'

const day = (name: string, signed_in: boolean, _id?: string) => ({ _id, student: { name }, signed_in }) as Attendance

test('a day that was opened shows how it stands by now, and never that of another child', () => {
  const mia = day('Mia', false, '1')
  expect(asItStands(mia, [day('Noah', true, '2'), day('Mia', true, '1')])).toEqual(day('Mia', true, '1'))
  const withoutId = day('Mia', false)
  expect(asItStands(withoutId, [day('Noah', true)])).toBe(withoutId)
})
