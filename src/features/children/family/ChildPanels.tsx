import car from 'lucide/dist/esm/icons/car.mjs'
import user from 'lucide/dist/esm/icons/user.mjs'
import type { Student } from '@/core/api/children'
import { InformationPanel } from '@/shell/pages/InformationPanel'
import { InformationRows } from '@/ui/layout/InformationRows'
import { NamedPhoto } from '@/ui/people/NamedPhoto'
import { ChildPickups } from './ChildPickups'
import { listBasics } from './childTexts'

type ChildPanelProps = {
  child: Student
  /** The address of its editor, for those who may edit. */
  editHref?: string
}

/** Who a child is, at a glance. */
export const BasicsPanel = ({
  child,
  editHref,
  changeAvatar,
}: ChildPanelProps & {
  /** Only parents replace the photo. */
  changeAvatar?: () => void
}) => (
  <InformationPanel
    icon={user}
    title="LABEL_BASIC_INFO"
    editHref={editHref}
    header={<NamedPhoto profile={child.basic_profile} onChange={changeAvatar} />}
  >
    <InformationRows rows={listBasics(child)} />
  </InformationPanel>
)

export const PickupsPanel = ({ child, editHref }: ChildPanelProps) => (
  <InformationPanel icon={car} title="LABEL_AUTHORIZED_PICKUPS" editHref={editHref}>
    <ChildPickups childId={child._id} />
  </InformationPanel>
)
