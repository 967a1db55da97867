import paperclip from 'lucide/dist/esm/icons/paperclip.mjs'
import type { Attachment } from '@/core/api/attachments'
import { LuEmptyStateView } from '@/ui/basics/LuEmptyStateView'
import { IconSection } from '@/ui/layout/IconSection'
import { FileDownload } from './FileDownload'

type AttachmentsProps = {
  attachments: Attachment[]
  /** Takes the position of the file; without it the files can't be removed. */
  onRemove?: (index: number) => void
}

/** The files that belong to a record, as a section of its page. */
export function Attachments({ attachments, onRemove }: AttachmentsProps) {
  return (
    <IconSection icon={paperclip} title="LABEL_ATTACHMENTS">
      <LuEmptyStateView isEmpty={!attachments.length} message="No attachments" noFlex>
        {attachments.map(({ blob, file_name = blob }, index) => (
          <FileDownload
            key={blob}
            title={file_name}
            blob={blob}
            bgColor="whiteSmoke"
            borderWidth={0}
            onRemove={onRemove && (() => onRemove(index))}
          />
        ))}
      </LuEmptyStateView>
    </IconSection>
  )
}
