import { PartToCome } from '@/features/administration/parts/PartToCome'

export const ParentListing = () => <PartToCome name="List: Parents" />
