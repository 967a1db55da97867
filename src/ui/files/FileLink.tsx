import { useAttachmentDownloadQuery } from '@/core/api/lounge'
import { readAddress } from './readAddress'
import { SaveLink } from './SaveLink'
import type { SaveLinkProps } from './SaveLink.types'

type FileLinkProps = Omit<SaveLinkProps, 'address' | 'findAddress'> & {
  /** The file's name in the storage. */
  blob?: string
}

/** Saves a stored file. */
export function FileLink({ blob, ...link }: FileLinkProps) {
  const read = useAttachmentDownloadQuery({ blob_name: blob ?? '' }, { skip: !blob })
  return <SaveLink {...link} {...readAddress(read)} />
}
