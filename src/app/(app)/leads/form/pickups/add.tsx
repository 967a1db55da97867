import { toCome } from '@/shell/pages/NotBuiltYet'

export default toCome('Add an authorized pickup')
