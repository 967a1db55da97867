import { ScrollView } from 'react-native'
import { type Student, useMyChildrenQuery } from '@/core/api/children'
import { UserRole } from '@/core/enums/users'
import { fullName } from '@/core/utils/fullName'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { ChildHeader } from './ChildHeader'
import { ChildSections } from './ChildSections'
import { SwitchChildDropdown } from './SwitchChildDropdown'
import { usePhotoChange } from './usePhotoChange'

/** Who the child is, and the ways on. */
export function ChildProfile({ child, parentId }: { child: Student; parentId?: string }) {
  const isParent = useUserAuthority().userMatchesRole(UserRole.PARENT)
  const { changePhoto, sheet } = usePhotoChange(child)

  return (
    <ScrollView>
      <ChildHeader
        child={child}
        changePhoto={isParent ? changePhoto : undefined}
        action={parentId ? <SiblingMenu childId={child._id} parentId={parentId} /> : undefined}
      />
      <ChildSections childId={child._id} parentId={parentId} isParent={isParent} />
      {sheet}
    </ScrollView>
  )
}

function SiblingMenu({ childId, parentId }: { childId: string; parentId: string }) {
  const router = useExtendedRouter()
  const { children = [] } = useMyChildrenQuery({ parentId }).currentData ?? {}
  if (children.length < 2) return null
  return (
    <SwitchChildDropdown
      chosenId={childId}
      items={children.map(({ _id, basic_profile }) => ({
        id: _id,
        name: fullName(basic_profile),
        imageUrl: basic_profile.avatar?.url,
      }))}
      onChange={id => router.push(`/my-child/${id}?parentId=${parentId}`)}
    />
  )
}
