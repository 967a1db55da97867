import { toCome } from '@/shell/pages/NotBuiltYet'

export default toCome('Health of the child')
