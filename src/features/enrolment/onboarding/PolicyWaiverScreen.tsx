import { toCome } from '@/shell/pages/NotBuiltYet'
import { withOwnLead } from '../parts/withOwnLead'

export default withOwnLead(toCome('Policy and waiver'))
