import { toCome } from '@/shell/pages/NotBuiltYet'

/** Where a family books its visit of the school, or moves it by the link of its mail. */
export default toCome('Book a tour')
