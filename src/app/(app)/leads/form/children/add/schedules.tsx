import { toCome } from '@/shell/pages/NotBuiltYet'

export default toCome('Schedule of the child')
