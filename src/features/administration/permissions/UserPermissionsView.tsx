import { PartToCome } from '@/features/administration/parts/PartToCome'

/** What one person may do. */
export const UserPermissionsView = ({ userId }: { userId: string }) => <PartToCome name={`Permissions of ${userId}`} />
