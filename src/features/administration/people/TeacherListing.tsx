import { PartToCome } from '@/features/administration/parts/PartToCome'

export const TeacherListing = () => <PartToCome name="List: Teachers" />
