import { useForm } from 'react-final-form'
import type { User } from '@/core/api/users'
import { addressFields } from '@/features/administration/parts/profileFields'
import { ChildInformationList, listChildDetails } from '@/shell/pages/ChildInformationList'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { OwnDetailsContext } from '@/ui/fields/ownDetails'
import { fillAddress } from '@/ui/forms/AddressInputFields'
import { AddressSearchField } from './AddressSearchField'
import { FieldSection } from './FieldSection'
import { ProfileFields } from './ProfileFields'
import { listPersonalFields } from './profileSteps'

const home = 'addresses[0]'
const addressNames = {
  street: `${home}.street`,
  street_no: `${home}.street_no`,
  zip_code: `${home}.zip_code`,
  city: `${home}.city`,
  country: `${home}.country`,
}

/** Who somebody is, how they are reached and where they live. */
export function GeneralInfo({ user: { _id, role, children = [] } }: { user: User }) {
  const isOwn = useUserAuthority().userMatchesId(_id)
  const form = useForm()
  return (
    <OwnDetailsContext value={isOwn}>
      <ProfileFields fields={listPersonalFields(role.name)} />
      <FieldSection title="LABEL_ADDRESS">
        <AddressSearchField onAddressChanged={address => fillAddress(form, address, addressNames)} />
        <ProfileFields fields={addressFields} />
      </FieldSection>
      {children.length > 0 && (
        <ChildInformationList label="LABEL_CHILD_INFORMATION" childDetails={listChildDetails(children)} />
      )}
    </OwnDetailsContext>
  )
}
