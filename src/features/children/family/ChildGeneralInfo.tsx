import { useLocalSearchParams, usePathname } from 'expo-router'
import car from 'lucide/dist/esm/icons/car.mjs'
import user from 'lucide/dist/esm/icons/user.mjs'
import type { Student } from '@/core/api/children'
import { InformationPanel } from '@/shell/pages/InformationPanel'
import { InformationRows } from '@/ui/layout/InformationRows'
import { NamedPhoto } from '@/ui/people/NamedPhoto'
import { ChildPickups } from './ChildPickups'
import { listBasics, mayEditProfile } from './childTexts'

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
      <InformationPanel
        icon={user}
        title="LABEL_BASIC_INFO"
        editHref={isParent && mayEditProfile(child) ? editorOf('edit-profile') : undefined}
        header={<NamedPhoto profile={child.basic_profile} onChange={changeAvatar} />}
      >
        <InformationRows rows={listBasics(child)} />
      </InformationPanel>
      <InformationPanel
        icon={car}
        title="LABEL_AUTHORIZED_PICKUPS"
        editHref={isParent ? editorOf('edit-picker') : undefined}
      >
        <ChildPickups childId={child._id} />
      </InformationPanel>
    </>
  )
}
