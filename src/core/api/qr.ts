import { baseApi, RestMethods } from './baseApi'

/** The code at the school's door. */
export type Qr = { code: string }

/** The door code: whoever scans it may sign children in and out. */
const qrApi = baseApi.injectEndpoints({
  endpoints: build => ({
    qrCode: build.query<string, void>({
      query: () => '/qr/active',
      transformResponse: (answer: { qr: Qr }) => answer.qr.code,
      providesTags: ['Qr'],
    }),
    generateQrCode: build.mutation<Qr, void>({
      query: () => ({ url: '/qr/generate', method: RestMethods.POST }),
      extraOptions: { unanswered: 'repeat' },
      transformResponse: (answer: { qr: Qr }) => answer.qr,
      invalidatesTags: ['Qr'],
    }),
    validateQrCode: build.mutation<{ valid: boolean }, Qr>({
      query: body => ({ url: '/qr/validate', method: RestMethods.POST, body }),
      extraOptions: { unanswered: 'fail' },
    }),
  }),
})

export const { useQrCodeQuery, useGenerateQrCodeMutation, useValidateQrCodeMutation } = qrApi
