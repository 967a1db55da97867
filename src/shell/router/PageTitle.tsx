import { useEffect } from 'react'
import type { Words } from '@/core/texts/translate'
import { endSplash } from './splash'

/** Phones name no page, but have a start picture until the first one is there. */
export function PageTitle(_: { children: Words }) {
  useEffect(endSplash, [])
  return null
}
