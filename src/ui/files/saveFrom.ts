import { restBaseUrl } from '@/core/config/addresses'
import { openOutside } from '@/core/utils/outward'
import { saveFile } from './useDownloadAttachment'

/** Saves what lies at an address. The phone's browser has no session, so the app itself fetches what the school keeps. */
export const saveFrom = (address: string, name: string): Promise<unknown> =>
  address.startsWith(restBaseUrl) ? saveFile(address, name, 'attachment') : openOutside(address)
