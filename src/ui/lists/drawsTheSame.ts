import { isValidElement } from 'react'

type Props = Record<string, unknown>

/** Whether two drawings come to the same: the same pieces with the same properties, all the way down. */
function isSameNode(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true
  if (Array.isArray(a) && Array.isArray(b)) return a.length === b.length && a.every((part, i) => isSameNode(part, b[i]))
  if (!isValidElement<Props>(a) || !isValidElement<Props>(b)) return false
  return a.type === b.type && a.key === b.key && drawsTheSame(a.props, b.props)
}

/** For `memo`: also compares what the children are made of, which is new at every drawing. */
export function drawsTheSame(a: object, b: object) {
  const [before, after] = [a, b] as Props[]
  const names = Object.keys(after!)
  return (
    names.length === Object.keys(before!).length &&
    names.every(name => name in before! && isSameNode(before![name], after![name]))
  )
}
