import { useLocalSearchParams } from 'expo-router'
import { useChildPickupsQuery } from '@/core/api/children'
import { isDone } from '@/core/api/isRefused'
import { useDeleteUserMutation, useUpdateUserProfileMutation, useUserInvitationMutation } from '@/core/api/users'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { Loader } from '@/ui/basics/Loader'
import { EditorPanel } from '@/ui/forms/EditorPanel'
import { EditChildPickup } from './EditChildPickup'
import { invitePickup, type PickupRow } from './pickupRows'

/** Who may collect a child besides its parents, to be changed by these. */
export default function EditStudentPickerScreen({ onCancel }: { onCancel: () => void }) {
  const { childId } = useLocalSearchParams<{ childId: string }>()
  const { currentData: pickups, isError, refetch } = useChildPickupsQuery({ childId })
  const [updateUserProfile] = useUpdateUserProfileMutation()
  const [inviteUser] = useUserInvitationMutation()
  const [deleteUser, { isLoading: isDeleting }] = useDeleteUserMutation()

  if (!pickups) return isError ? <ErrorPanel retry={refetch} /> : <Loader />

  const save = (pickup: PickupRow) =>
    pickup._id
      ? updateUserProfile({ userId: pickup._id, body: { user: pickup } })
      : inviteUser({ body: invitePickup(pickup, childId) })

  async function remove(userId: string) {
    if (!isDone(await deleteUser({ userId }))) return
    await refetch()
    onCancel()
  }

  return (
    <EditorPanel title="LABEL_AUTHORIZED_PICKUPS">
      <EditChildPickup
        key={childId}
        pickups={pickups}
        onSave={save}
        refetch={refetch}
        onDelete={remove}
        isDeleting={isDeleting}
        onCancel={onCancel}
      />
    </EditorPanel>
  )
}
