import settings from 'lucide/dist/esm/icons/settings.mjs'
import { useState } from 'react'
import { View } from 'react-native'
import type { Student } from '@/core/api/children'
import type { StudentStatus } from '@/core/enums/students'
import { fullName } from '@/core/utils/fullName'
import { ChildHeader } from '@/features/children/family/ChildHeader'
import { usePhotoChange } from '@/features/children/family/usePhotoChange'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuIconButton } from '@/ui/basics/LuIconButton'
import { ChangeStudentRoomModal } from '@/ui/forms/ChangeStudentRoomModal'
import { LuMenu } from '@/ui/menus/LuMenu'
import { StudentRemovalModal } from './StudentRemovalModal'
import { listStudentActions } from './studentActions'

/** Who the child is, and what the office can do about it. Cameras are only for those who belong to the child. */
export function ChildProfileHeader({ child }: { child: Student }) {
  const { currentUser, currentUserHasPermission } = useUserAuthority()
  const { changePhoto, sheet } = usePhotoChange(child)
  const [action, setAction] = useState<'rooms' | StudentStatus>()
  const close = () => setAction(undefined)

  const { _id: id, basic_profile: profile, rooms, state, user_ids = [] } = child
  const student = { id, ref_id: id, name: fullName(profile), stage: profile.stage, avatar: profile.avatar, rooms }
  const isLinked = currentUser !== undefined && user_ids.includes(currentUser._id)

  return (
    <>
      <ChildHeader
        child={child}
        changePhoto={isLinked ? changePhoto : undefined}
        action={
          // As high as it is, beside texts of several lines.
          <View style={{ alignSelf: 'flex-start' }}>
            <LuMenu
              placement="bottom right"
              items={listStudentActions(state, currentUserHasPermission, {
                onChangeRooms: () => setAction('rooms'),
                onChangeState: setAction,
                mayTerminate: true,
              })}
              trigger={trigger => (
                <LuIconButton
                  {...trigger}
                  icon={settings}
                  aria-label={`Actions for ${student.name}`}
                  testID="settingBtn"
                />
              )}
            />
          </View>
        }
      />
      <ChangeStudentRoomModal student={action === 'rooms' ? student : undefined} onClose={close} />
      {action && action !== 'rooms' && (
        <StudentRemovalModal isOpen studentStatus={action} student={student} onClose={close} />
      )}
      {sheet}
    </>
  )
}
