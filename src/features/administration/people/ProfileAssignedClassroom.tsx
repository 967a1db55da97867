import { PartToCome } from '@/features/administration/parts/PartToCome'

/** The children in the groups of a teacher. */
export const ProfileAssignedClassroom = ({ teacherId }: { teacherId: string }) => (
  <PartToCome name={`Assigned classrooms of ${teacherId}`} />
)
