import type { Words } from '@/core/texts/translate'

/** Phones name no page. */
export const PageTitle = (_: { children: Words }) => null
