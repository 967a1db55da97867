import { putFile } from '../services/localFile'
import { CharUtils } from '../utils/CharUtils'
import { baseApi, RestMethods } from './baseApi'

/** A stored file. Records that refer to it hold it as the upload answered it. */
export type Attachment = {
  url: string
  /** The file's name in storage, by which its download address is asked for. */
  blob: string
  /** The name under which it was picked. */
  file_name?: string
}

/** A short-lived address. */
export type DownloadLink = { download_url: string }

/** Whether a file is to be saved or to be shown. */
export type Disposition = 'attachment' | 'inline'

export type DownloadLinkRequest = {
  bexio_invoice_id: string
  url: string
  blob: string
  name: string
  disposition: Disposition
}

export type LocalFile = { uri: string; name: string; type: string; size: number }

/** Files on their way to the school and back. */
export const attachmentsApi = baseApi.injectEndpoints({
  endpoints: build => ({
    /** Takes the form of `FilePickerUtils.assetToFormData`. */
    uploadFile: build.mutation<{ upload: Attachment }, FormData>({
      query: body => ({ url: '/attachment/upload', method: RestMethods.POST, body }),
      extraOptions: { unanswered: 'fail' },
    }),
    /** Asked for with a number of each file's own: two that shared an answer would overwrite one another. */
    fileUploadUrl: build.query<{ upload_url: string }, number>({ query: () => '/assets/upload_api' }),
    /** Goes to the blob storage, which learns nothing of the session. */
    uploadFileToUrl: build.mutation<null, { uploadUrl: string; body: LocalFile }>({
      async queryFn({ uploadUrl, body: { uri, name, type, size } }) {
        try {
          const status = await putFile(`${uploadUrl}&timeout=10800`, uri, {
            'x-ms-blob-type': 'BlockBlob',
            'x-ms-blob-content-type': type,
            'Content-Type': type,
            'x-ms-meta-name': CharUtils.normalize(name),
            'x-ms-meta-size': size.toString(),
            'x-ms-meta-mime_type': type,
            'x-ms-version': '2019-12-12',
          })
          return status >= 200 && status < 300 ? { data: null } : { error: { status } }
        } catch {
          return { error: { status: 'FETCH_ERROR' } }
        }
      },
    }),
    downloadLink: build.mutation<DownloadLink, { body: DownloadLinkRequest }>({
      query: ({ body }) => ({ url: '/attachment/create_download', method: RestMethods.POST, body }),
      extraOptions: { unanswered: 'fail' },
    }),
  }),
})

export const { useUploadFileMutation, useLazyFileUploadUrlQuery, useUploadFileToUrlMutation, useDownloadLinkMutation } =
  attachmentsApi
