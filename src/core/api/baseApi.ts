import { type BaseQueryFn, createApi, type FetchArgs, fetchBaseQuery } from '@reduxjs/toolkit/query/react'
import { restBaseUrl } from '../config/addresses'
import { tenantConfig } from '../config/tenantConfig'
import { LuStorageService } from '../services/LuStorageService'
import { UrlSerializer } from './UrlSerializer'

/** Where the device keeps the session token, which travels as it was handed out. */
export const tokenKey = 'token'

export const RestMethods = { GET: 'GET', POST: 'POST', PUT: 'PUT', DELETE: 'DELETE' } as const

/** What a request hands out in place of data when it failed. */
export type RequestFailure = {
  /** The HTTP status; a word such as "FETCH_ERROR" when there was no answer, or none in JSON. */
  status: number | string
  /** The HTTP status of an answer that wasn't JSON. */
  originalStatus?: number
  /** The answer's body: `error` is a text, or a record whose `message` is the text to show. */
  data?: unknown
}

const send = fetchBaseQuery({
  baseUrl: restBaseUrl,
  credentials: 'include',
  paramsSerializer: params => UrlSerializer.serializeParams(params).toString(),
  async prepareHeaders(headers) {
    const token = await LuStorageService.getItem(tokenKey)
    // Damaged storage must not keep every request from leaving.
    if (token && !/^[\x20-\x7e]+$/.test(token)) await LuStorageService.removeItem(tokenKey)
    else if (token) headers.set('Authorization', token)
    headers.set('X-TENANT-ID', tenantConfig.name)
    return headers
  },
})

/** The session goes to the school only: an address of its own never gets the token, the tenant name or cookies. */
const baseQuery: BaseQueryFn<string | FetchArgs, unknown, RequestFailure, object, { response?: Response }> = (
  request,
  api,
  options,
) => {
  const url = typeof request === 'string' ? request : request.url
  if (/^([a-z][a-z\d+.-]*:)?\/\//i.test(url)) throw new Error('Requests of the school take a path, not an address')
  return send(request, api, options) as ReturnType<typeof baseQuery>
}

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
