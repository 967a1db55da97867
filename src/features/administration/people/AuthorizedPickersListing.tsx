import { PartToCome } from '@/features/administration/parts/PartToCome'

export const AuthorizedPickersListing = () => <PartToCome name="List: Authorized pickups" />
