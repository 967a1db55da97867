import { toCome } from '@/shell/pages/NotBuiltYet'

export default toCome('Leads and tours')
