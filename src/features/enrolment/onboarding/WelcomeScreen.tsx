import { toCome } from '@/shell/pages/NotBuiltYet'

export default toCome('Welcome')
