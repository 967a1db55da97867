import { useLocalSearchParams } from 'expo-router'
import { use } from 'react'
import { useChildPickupsQuery } from '@/core/api/children'
import { latestOf } from '@/core/api/latestOf'
import { useDeleteUserMutation, useUpdateUserProfileMutation, useUserInvitationMutation } from '@/core/api/users'
import { mergeChanges } from '@/core/utils/mergeChanges'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { useModeExit } from '@/shell/router/useModeExit'
import { useReturnToHeading } from '@/shell/router/useReturnToHeading'
import { PageTopContext } from '@/ui/basics/PageScroll'
import { EditorPanel } from '@/ui/forms/EditorPanel'
import { EditChildPickup } from './EditChildPickup'
import { invitePickup, type PickupRow, toPickupRow } from './pickupRows'

/** Who may collect a child besides its parents, to be changed by these. */
export default function EditStudentPickerScreen() {
  const { childId } = useLocalSearchParams<{ childId: string }>()
  const read = useChildPickupsQuery({ childId })
  const { currentData: pickups, refetch } = read
  const [updateUserProfile] = useUpdateUserProfileMutation()
  const [inviteUser] = useUserInvitationMutation()
  const [deleteUser] = useDeleteUserMutation()
  const close = useModeExit()
  const toTop = use(PageTopContext)
  useReturnToHeading()

  if (!pickups) return <MissingAnswers reads={[read]} />

  async function save(pickup: PickupRow, before?: PickupRow) {
    if (!before) return inviteUser({ body: invitePickup(pickup, childId) })
    const latest = await latestOf(refetch(), all => all.find(({ _id }) => _id === pickup._id))
    const user = latest ? mergeChanges(before, pickup, toPickupRow(latest)) : pickup
    return updateUserProfile({ userId: before._id!, body: { user } })
  }

  return (
    <EditorPanel title="LABEL_AUTHORIZED_PICKUPS">
      <EditChildPickup
        key={childId}
        keptAs={`pickups of ${childId}`}
        pickups={pickups}
        onSave={save}
        onDelete={userId => deleteUser({ userId })}
        onSaved={async () => {
          await refetch()
          close()
          toTop?.()
        }}
        onCancel={close}
      />
    </EditorPanel>
  )
}
