import { toCome } from '@/shell/pages/NotBuiltYet'
import { withOwnLead } from '../parts/withOwnLead'

type AddParentScreenProps = { parentIndex: 0 | 1 }

export default withOwnLead(({ parentIndex }: AddParentScreenProps) => {
  const Page = parentIndex === 0 ? First : Second
  return <Page />
})

const First = toCome('Parent')
const Second = toCome('Second parent')
