import { createAction } from '@reduxjs/toolkit'
import {
  type BaseQueryFn,
  buildCreateApi,
  coreModule,
  type FetchArgs,
  type FetchBaseQueryArgs,
  fetchBaseQuery,
  reactHooksModule,
} from '@reduxjs/toolkit/query/react'
import { useSelector, useStore } from 'react-redux'
import { restBaseUrl } from '../config/addresses'
import { tenantConfig } from '../config/tenantConfig'
import { LuStorageService } from '../services/LuStorageService'
import { sendForm } from '../services/localFile'
import type { RequestFailure } from './isRefused'
import { usePageDispatch } from './pageReads'
import { readAnswer, withoutMadeUp } from './readAnswer'
import { UrlSerializer } from './UrlSerializer'
import { isUnanswered, settle, type Unanswered } from './unanswered'

/** Where the device keeps the session token, which travels as it was handed out. */
export const tokenKey = 'token'

export const RestMethods = { GET: 'GET', POST: 'POST', PUT: 'PUT', DELETE: 'DELETE' } as const

/** In milliseconds. A file may take as long as it needs. */
export const patience = 30_000

const settings: FetchBaseQueryArgs = {
  timeout: patience,
  baseUrl: restBaseUrl,
  credentials: 'include',
  jsonReplacer: withoutMadeUp,
  paramsSerializer: params => UrlSerializer.serializeParams(params).toString(),
  async prepareHeaders(headers, { extraOptions }) {
    const token = await LuStorageService.getItem(tokenKey)
    // Damaged storage must not keep every request from leaving.
    if (token && !/^[\x20-\x7e]+$/.test(token)) await LuStorageService.removeItem(tokenKey)
    else if (token && !(extraOptions as EndpointOptions)?.isOfNobody && !headers.has('Authorization'))
      headers.set('Authorization', token)
    headers.set('X-TENANT-ID', tenantConfig.name)
    return headers
  },
}
const send = fetchBaseQuery(settings)
const sendFormOf = (body: FormData) =>
  fetchBaseQuery({ ...settings, timeout: 0, fetchFn: request => sendForm(request as Request, body) })

/** What an endpoint says of itself as its `extraOptions`. */
type EndpointOptions = {
  unanswered?: Unanswered
  /** Its requests carry no session, whoever is signed in. */
  isOfNobody?: boolean
}
type SchoolQuery = BaseQueryFn<string | FetchArgs, unknown, RequestFailure, EndpointOptions, { response?: Response }>

/** Told when a write waits for the school to be reached again. */
export const writeIsUnanswered = createAction('school/writeIsUnanswered')

/** Told when the next family stands at the kiosk: what becomes of the last one's writes is no news to them. */
export const nextPersonIsHere = createAction('school/nextPersonIsHere')

const baseQuery: SchoolQuery = async (request, api, options) => {
  const url = typeof request === 'string' ? request : request.url
  // The session goes to the school only: an address of its own never gets the token, the tenant name or cookies.
  if (/^([a-z][a-z\d+.-]*:)?\/\//i.test(url)) throw new Error('Requests of the school take a path, not an address')
  const ask = async (request: string | FetchArgs) => {
    const form = typeof request !== 'string' && request.body instanceof FormData && request.body
    const { data, ...answer } = await (form ? sendFormOf(form) : send)(request, api, options ?? {})
    return { ...answer, data: readAnswer(data, api) } as Awaited<ReturnType<SchoolQuery>>
  }
  if (api.type === 'query' || typeof request === 'string' || options?.unanswered === 'fail') return ask(request)

  const token = await LuStorageService.getItem(tokenKey)
  const answer = await ask(request)
  // Whoever has given a write up, as when a payment is cancelled, waits for no answer.
  if (!isUnanswered(answer.error) || api.signal.aborted) return answer
  api.dispatch(writeIsUnanswered())
  // Nobody's write is finished in the name of the next person at this device.
  const isOver = async () => api.signal.aborted || (await LuStorageService.getItem(tokenKey)) !== token
  return settle(request, options?.unanswered, ask, isOver) as ReturnType<SchoolQuery>
}

const createApi = buildCreateApi(
  coreModule(),
  reactHooksModule({ hooks: { useDispatch: usePageDispatch, useSelector, useStore } }),
)

/**
 * The one client of the school's back end and the cache of everything read through it. It has no endpoint of its
 * own: each file of this folder adds one group.
 */
export const baseApi = createApi({
  baseQuery,
  // A write refreshes what it made stale at once, however long some other request takes.
  invalidationBehavior: 'immediately',
  tagTypes: [
    'Auth',
    'User',
    'Lead',
    'Tour',
    'Student',
    'Group',
    'TourSlot',
    'LoungeFolder',
    'LoungeAsset',
    'Attendance',
    'StudentPlan',
    'Bills',
    'Event',
    'EventType',
    'EventRsvpQuestion',
    'Notification',
    'Permission',
    'Qr',
    'Leave',
    'School',
    'Manifest',
    'Category',
    'Meal',
    'Camp',
    'Voucher',
    'ExtraDay',
  ],
  endpoints: () => ({}),
})
