import type { BaseQueryApi } from '@reduxjs/toolkit/query'
import type { FetchArgs } from '@reduxjs/toolkit/query/react'
import { LuStorageService } from '../services/LuStorageService'
import { PushNotificationService } from '../services/PushNotificationService'
import { rollbarClient } from '../services/rollbarClient'
import { baseApi, nextPersonIsHere, RestMethods, tokenKey } from './baseApi'
import { isDenied } from './isRefused'
import { path } from './path'
import type { Allows, Ask } from './unanswered'
import type { User } from './users'

type WithCaptcha = { recaptcha_token: string }
export type SignInBody = WithCaptcha & { user: { email: string; password: string; remember_me?: boolean } }
type NewPassword = { password: string; password_confirmation: string }

/** What anybody may see. The rest of the cache belongs to the person who was signed in when it was read. */
const impersonal = ['manifest', 'schoolConfig', 'mobileAppVersion', 'authenticatedStatus']

type Store = Pick<BaseQueryApi, 'dispatch' | 'getState' | 'extra'>

/** Done before the pages of a session go. The store is told how. */
export type SessionEnd = { clearScreen: () => Promise<void> }

async function leavePages({ getState, extra }: Store) {
  if (sessionApi.endpoints.authenticatedStatus.select()(getState() as never).data)
    await (extra as SessionEnd).clearScreen()
}

function forgetPersonalAnswers({ dispatch, getState }: Store) {
  const { queries } = (getState() as { [baseApi.reducerPath]: { queries: Record<string, { endpointName?: string }> } })[
    baseApi.reducerPath
  ]
  for (const [queryCacheKey, entry] of Object.entries(queries)) {
    if (entry.endpointName && !impersonal.includes(entry.endpointName))
      dispatch(baseApi.internalActions.removeQueryResult({ queryCacheKey: queryCacheKey as never }))
  }
}

/** Takes it as known whether somebody is signed in, and forgets what belonged to whoever was before. */
function beginAnew(store: Store, isSignedIn: boolean) {
  // Told first, so that nothing asks once more for the person who has just left.
  const status = { endpointName: 'authenticatedStatus', arg: undefined, value: isSignedIn } as const
  store.dispatch(sessionApi.util.upsertQueryEntries([status]))
  forgetPersonalAnswers(store)
}

/** Also after a session has ended by itself, until the next one begins. */
const whoIsKnown = ({ getState }: Store): User | undefined =>
  sessionApi.endpoints.currentUser.select()(getState() as never).data

async function beginSession(store: Store, token: string, uid: string, user?: User) {
  if (uid !== whoIsKnown(store)?._id) store.dispatch(nextPersonIsHere())
  await LuStorageService.setItem(tokenKey, token)
  PushNotificationService.login(uid)
  rollbarClient.setPerson(uid)
  beginAnew(store, true)
  if (!user) return
  const known = { endpointName: 'currentUser', arg: undefined, value: user } as const
  store.dispatch(sessionApi.util.upsertQueryEntries([known]))
}

async function endSession(store: Store) {
  await leavePages(store)
  await LuStorageService.removeItem(tokenKey)
  PushNotificationService.logout()
  rollbarClient.clearPerson()
  beginAnew(store, false)
}

/** Whoever has signed out, or deleted the account, is nobody to the school. */
const isNobody = (status: unknown) => (status as { authenticated: boolean } | undefined)?.authenticated === false
const hasEnded = async (_request: FetchArgs, ask: Ask) => isNobody(await ask('/authenticated'))

/** A mailed link serves once: refused now, or without an answer to speak of, it has done what it was for. */
const hasServed = async (allows: Allows, params: { token: string; type?: 'invitation_token' }) =>
  (await allows({ url: 'users/validate_token', params }, Boolean)) === false

/** The session that another window has stored last. */
let latestElsewhere: string | null = null

/** Signing in and out, and everything about one's own account. */
export const sessionApi = baseApi.injectEndpoints({
  endpoints: build => ({
    authenticatedStatus: build.query<boolean, void>({
      async queryFn(_, store, _options, request) {
        const answer = await request('/authenticated')
        if (isNobody(answer.data)) await leavePages(store)
        if (!answer.error) return { data: (answer.data as { authenticated: boolean }).authenticated }
        // Without a token nobody is signed in, whether the school can be reached or not.
        return (await LuStorageService.getItem(tokenKey)) ? { error: answer.error } : { data: false }
      },
      providesTags: ['Auth'],
    }),
    currentUser: build.query<User, void>({
      query: () => '/users/current',
      transformResponse: (answer: { user: User }) => answer.user,
      providesTags: ['Auth', 'User'],
    }),
    userSignIn: build.mutation<{ uid: string }, SignInBody>({
      async queryFn(body, store, _options, request) {
        const answer = await request({ url: '/users/sign_in', method: RestMethods.POST, body })
        if (answer.error) return { error: answer.error }
        const data = answer.data as { uid: string }
        const token = answer.meta?.response?.headers.get('Authorization') ?? ''
        // With it the way leads straight home, from a page that stands until then.
        const { data: known } = await request({ url: '/users/current', headers: { Authorization: token } })
        await beginSession(store, token, data.uid, (known as { user: User } | undefined)?.user)
        return { data }
      },
      // What is left of an earlier session has no say in it.
      extraOptions: { unanswered: 'fail', isOfNobody: true },
    }),
    /**
     * Another window has signed somebody in or out. Until the school says who it is, this page goes on with its own
     * session; for the same person nothing changes. Hands out whether it is somebody else.
     */
    followSession: build.mutation<boolean, string | null>({
      async queryFn(token, store, _options, request): Promise<{ data: boolean }> {
        latestElsewhere = token
        let user: User | undefined
        while (token) {
          const { data, error } = await request({ url: '/users/current', headers: { Authorization: token } })
          // Somebody else has signed in there since.
          if (token !== latestElsewhere) return { data: false }
          user = (data as { user: User } | undefined)?.user
          if (user || isDenied(error)) break
          await new Promise(done => setTimeout(done, 2000))
        }
        const before = whoIsKnown(store)
        if (!token || !user) await endSession(store)
        else if (user._id === before?._id) await LuStorageService.setItem(tokenKey, token)
        else await beginSession(store, token, user._id, user)
        return { data: !!before && !!user && user._id !== before._id }
      },
      extraOptions: { unanswered: 'fail' },
    }),
    /** Forgets a session that the school can't read any more. */
    dropSession: build.mutation<null, void>({
      async queryFn(_, store) {
        await endSession(store)
        return { data: null }
      },
    }),
    userSignOut: build.mutation<unknown, void>({
      async queryFn(_, store, _options, request) {
        const answer = await request({ url: '/users/sign_out', method: RestMethods.DELETE })
        // The session may have ended before something else failed.
        if (answer.error && !isNobody((await request('/authenticated')).data)) return { error: answer.error }
        await endSession(store)
        return { data: answer.data }
      },
      extraOptions: { unanswered: hasEnded },
    }),
    /** The PIN of a pickup person opens the door list; it starts no session. */
    loginWithPin: build.mutation<{ valid_pickup: boolean }, { sign_in_code: string; token: string }>({
      query: params => ({ url: '/authorized_pickups/1/valid_pickup', params }),
      extraOptions: { unanswered: 'fail' },
    }),
    validateToken: build.query<unknown, { token: string; type?: 'invitation_token' }>({
      query: params => ({ url: 'users/validate_token', params }),
      // A link serves once: whoever comes back to it is told so.
      keepUnusedDataFor: 0,
    }),
    userPasswordResetLink: build.mutation<unknown, WithCaptcha & { user: { email: string } }>({
      query: body => ({ url: '/users/password', method: RestMethods.POST, body }),
      extraOptions: { unanswered: 'fail' },
    }),
    userPasswordReset: build.mutation<unknown, WithCaptcha & { user: NewPassword & { reset_password_token: string } }>({
      query: body => ({ url: '/users/password', method: RestMethods.PUT, body }),
      extraOptions: {
        unanswered: ({ body }, _ask, allows) => hasServed(allows, { token: body.user.reset_password_token }),
      },
    }),
    userAcceptInvitation: build.mutation<unknown, WithCaptcha & { user: NewPassword & { invitation_token: string } }>({
      query: body => ({ url: '/users/invitation', method: RestMethods.PUT, body }),
      extraOptions: {
        unanswered: ({ body }, _ask, allows) =>
          hasServed(allows, { token: body.user.invitation_token, type: 'invitation_token' }),
      },
    }),
    /** Whether an account with this address exists. */
    checkEmail: build.query<boolean, { email: string }>({
      query: params => ({ url: 'users/email_checker', params }),
      transformResponse: (answer: { exists: boolean }) => answer.exists,
    }),
    emailConfirmation: build.mutation<unknown, { email: string; first_name: string; last_name: string }>({
      query: confirmation => ({
        url: '/confirmation_onboardings',
        method: RestMethods.POST,
        body: { confirmation },
      }),
      extraOptions: { unanswered: 'fail' },
    }),
    validateEmailConfirmation: build.query<{ verified: boolean }, { email: string }>({
      query: params => ({ url: '/confirmation_onboardings/validate', params }),
    }),
    /** `checkable` is the code of the link in the confirmation mail. */
    confirmEmail: build.mutation<unknown, { checkable: string }>({
      query: body => ({ url: '/confirmation_onboardings/confirm', method: RestMethods.PUT, body }),
    }),
    changePassword: build.mutation<
      { done: boolean },
      { userId: string; user: { current_password: string; new_password: string; password_confirmation: string } }
    >({
      query: ({ userId, user }) => ({
        url: path`users/${userId}/update_password`,
        method: RestMethods.PUT,
        body: { user },
      }),
      extraOptions: {
        // If it has been changed, the new password is the current one by now.
        async unanswered(request, _ask, allows) {
          const { user } = request.body
          const body = { user: { ...user, current_password: user.new_password } }
          return (await allows({ ...request, body })) ?? false
        },
      },
    }),
    deleteCurrentUser: build.mutation<unknown, { userId: string; password: string }>({
      async queryFn({ userId, password }, store, _options, request) {
        const body = { user: { state: 'archive' }, password }
        const answer = await request({ url: path`/users/${userId}/remove_user`, method: RestMethods.PUT, body })
        // The session may have ended before something else failed.
        if (answer.error && !isNobody((await request('/authenticated')).data)) return { error: answer.error }
        await endSession(store)
        return { data: answer.data }
      },
      extraOptions: { unanswered: hasEnded },
    }),
    accessMatrices: build.query<unknown, void>({
      query: () => '/access_matrices',
      transformResponse: (answer: { user: unknown }) => answer.user,
    }),
  }),
})

export const {
  useAuthenticatedStatusQuery,
  useCurrentUserQuery,
  useUserSignInMutation,
  useUserSignOutMutation,
  useDropSessionMutation,
  useLoginWithPinMutation,
  useValidateTokenQuery,
  useUserPasswordResetLinkMutation,
  useUserPasswordResetMutation,
  useUserAcceptInvitationMutation,
  useLazyCheckEmailQuery,
  useEmailConfirmationMutation,
  useLazyValidateEmailConfirmationQuery,
  useConfirmEmailMutation,
  useChangePasswordMutation,
  useDeleteCurrentUserMutation,
  useAccessMatricesQuery,
} = sessionApi
