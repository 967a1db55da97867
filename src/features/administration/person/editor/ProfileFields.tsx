import { FormUtils, type SingleFieldItem } from '@/ui/forms/FormUtils'
import { CardGrid } from '@/ui/layout/CardGrid'

const columns = { base: 1, md: 2 }

/** Some fields of a profile. Their rules depend on the step that is saved, and so are those of the whole form. */
export const ProfileFields = ({ fields }: { fields: SingleFieldItem[] }) => (
  <CardGrid columns={columns}>{fields.map(field => FormUtils.renderField({ ...field, validate: undefined }))}</CardGrid>
)
