import { PartToCome } from '@/features/administration/parts/PartToCome'

export const AdminListing = () => <PartToCome name="List: Administrators" />
