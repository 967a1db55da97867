import { toCome } from '@/shell/pages/NotBuiltYet'

export default toCome('Add a child')
