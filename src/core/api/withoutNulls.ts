/**
 * An answer of the school in which what is null is absent, as the records of the app have it. Many fields come as null
 * for want of a value, among them lists.
 */
export function withoutNulls(answer: unknown): unknown {
  if (Array.isArray(answer)) return answer.filter(entry => entry !== null).map(withoutNulls)
  if (typeof answer !== 'object' || answer === null) return answer
  return Object.fromEntries(
    Object.entries(answer).flatMap(([name, value]) => (value === null ? [] : [[name, withoutNulls(value)]])),
  )
}
