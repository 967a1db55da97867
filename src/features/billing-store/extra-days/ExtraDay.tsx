import { toCome } from '@/shell/pages/NotBuiltYet'

/** What the office does about extra days. */
export const ExtraDay = toCome('Extra days')
