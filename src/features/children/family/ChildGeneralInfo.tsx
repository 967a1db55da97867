import { useLocalSearchParams, usePathname } from 'expo-router'
import type { Student } from '@/core/api/children'
import { BasicsPanel, PickupsPanel } from './ChildPanels'
import { mayEditProfile } from './childTexts'

type ChildGeneralInfoProps = {
  child: Student
  /** Only parents replace the photo and edit. */
  changeAvatar?: () => void
}

/** A child and who may collect it, on a phone. */
export function ChildGeneralInfo({ child, changeAvatar }: ChildGeneralInfoProps) {
  const isParent = changeAvatar !== undefined
  const path = usePathname()
  const { parentId = '' } = useLocalSearchParams<{ parentId?: string }>()
  const editorOf = (mode: string) => `${path}?mode=${mode}&parentId=${parentId}`
  return (
    <>
      <BasicsPanel
        child={child}
        changeAvatar={changeAvatar}
        editHref={isParent && mayEditProfile(child) ? editorOf('edit-profile') : undefined}
      />
      <PickupsPanel child={child} editHref={isParent ? editorOf('edit-picker') : undefined} />
    </>
  )
}
