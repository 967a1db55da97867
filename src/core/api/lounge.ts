import type { DownloadLink } from './attachments'
import { baseApi } from './baseApi'

/** The shared files of the school and its families. */
const loungeApi = baseApi.injectEndpoints({
  endpoints: build => ({
    /** Where an attachment of any record can be fetched. */
    attachmentDownload: build.query<DownloadLink, { blob_name: string }>({
      query: params => ({ url: '/assets/download_api', params }),
    }),
  }),
})

export const { useAttachmentDownloadQuery } = loungeApi
