import { UIText } from '@/ui/basics/UIText'
import { LuPopover } from '@/ui/menus/LuPopover'
import type { PopupProps } from '@/ui/menus/Popup'
import { NotePicture } from '@/ui/notes/NotePicture'

type NotePopoverProps = { trigger: PopupProps['trigger']; note: string }

/** What the staff have written down after a visit. */
export const NotePopover = ({ trigger, note }: NotePopoverProps) => (
  <LuPopover
    trigger={trigger}
    placement="right"
    headerText="LABEL_TOUR_COMPLETION_NOTE"
    rightChild={<NotePicture width={30} />}
    contentWidth={430}
  >
    <UIText size={12} weight="semiBold" color="black60" style={{ padding: 16 }}>
      {note}
    </UIText>
  </LuPopover>
)
