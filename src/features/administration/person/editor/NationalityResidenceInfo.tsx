import { ProfileFields } from './ProfileFields'
import { residenceFields } from './profileSteps'

/** Where somebody comes from, and by what right they live here. */
export const NationalityResidenceInfo = () => <ProfileFields fields={residenceFields} />
