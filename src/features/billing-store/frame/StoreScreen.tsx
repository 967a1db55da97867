import { StaffPage } from '@/shell/pages/StaffPage'
import { ItemCategories } from './ItemCategories'

/** The store as the office runs it. */
export default function StoreScreen() {
  return (
    <StaffPage title="LABEL_STORE" description="HINT_STORE">
      <ItemCategories />
    </StaffPage>
  )
}
