import { toCome } from '@/shell/pages/NotBuiltYet'

export default toCome('Register for a camp')
