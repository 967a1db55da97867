import { createAction } from '@reduxjs/toolkit'
import type { BaseQueryApi } from '@reduxjs/toolkit/query'
import type { FetchArgs } from '@reduxjs/toolkit/query/react'
import { LuStorageService } from '../services/LuStorageService'
import { PushNotificationService } from '../services/PushNotificationService'
import { rollbarClient } from '../services/rollbarClient'
import { randomId } from '../utils/randomId'
import { baseApi, RestMethods, tokenKey } from './baseApi'
import { isDenied } from './isRefused'
import { path } from './path'
import { type Allows, type Ask, isUnanswered } from './unanswered'
import type { User } from './users'

type WithCaptcha = { recaptcha_token: string }
export type SignInBody = WithCaptcha & { user: { email: string; password: string; remember_me?: boolean } }
type NewPassword = { password: string; password_confirmation: string }

type Store = Pick<BaseQueryApi, 'dispatch' | 'getState' | 'extra'>

/** How the next person gets a fresh app: whatever still waits for an answer ends with this one. */
export type FreshStart = {
  /** Done before the pages of a session go, while the app goes on. */
  clearScreen: () => Promise<void>
  /** The news is told after the start. Without an address, the page stays the same. */
  startAnew: (news?: News, address?: '/') => Promise<void>
}
export type News = 'userSignOut' | 'deleteCurrentUser' | 'followSession'

const startOf = ({ extra }: Store) => extra as FreshStart

/** Told before the app starts anew. Names the account if that has gone, too. */
export const sessionIsOver = createAction<string | undefined>('school/sessionIsOver')

/** Where the device notes the session that somebody is signing out of. */
const leavingKey = 'token.leaving'
/** Where it notes which sign-in the school has admitted last. */
const admittedKey = 'token.admitted'

/** Whether that is what the device stores by now: somebody may have signed in anew, also in another window. */
const isStored = async (value: string | null, key = tokenKey) => (await LuStorageService.getLatest(key)) === value

/** How it goes with signing out: "failing" once the school has answered with an error. */
type Leaving = 'waiting' | 'failing' | null

const showLeaving = (value: Leaving) =>
  sessionApi.util.upsertQueryEntries([{ endpointName: 'leaving', arg: undefined, value }])

/** Also after a session has ended by itself, until the next one begins. */
const whoIsKnown = ({ getState }: Store): User | undefined =>
  sessionApi.endpoints.currentUser.select()(getState() as never).data

/** In another window's place, somebody else goes home and is told so. */
async function beginSession(store: Store, token: string, uid: string, user?: User, news?: News) {
  const before = whoIsKnown(store)
  await LuStorageService.setItem(tokenKey, token)
  PushNotificationService.login(uid)
  rollbarClient.setPerson(uid)
  if (before && before._id !== uid) return startOf(store).startAnew(news, news && '/')
  const { upsertQueryEntries } = sessionApi.util
  if (user) store.dispatch(upsertQueryEntries([{ endpointName: 'currentUser', arg: undefined, value: user }]))
  store.dispatch(upsertQueryEntries([{ endpointName: 'authenticatedStatus', arg: undefined, value: true }]))
  // Whoever signs out here may have signed in elsewhere meanwhile.
  store.dispatch(showLeaving(null))
  // Visitors see a part of it.
  store.dispatch(baseApi.util.invalidateTags(['LoungeAsset', 'LoungeFolder']))
}

async function endSession(store: Store, ...start: Parameters<FreshStart['startAnew']>) {
  const account = start[0] === 'deleteCurrentUser' ? whoIsKnown(store)?._id : undefined
  await LuStorageService.removeItem(leavingKey)
  await LuStorageService.removeItem(tokenKey)
  PushNotificationService.logout()
  rollbarClient.clearPerson()
  store.dispatch(sessionIsOver(account))
  await startOf(store).startAnew(...start)
}

/** Whoever has signed out, or deleted the account, is nobody to the school. */
const isNobody = (status: unknown) => (status as { authenticated: boolean } | undefined)?.authenticated === false
const hasEnded = async (_request: FetchArgs, ask: Ask) => isNobody(await ask('/authenticated'))

/** A mailed link serves once: refused now, or without an answer to speak of, it has done what it was for. */
const hasServed = async (allows: Allows, params: { token: string; type?: 'invitation_token' }) =>
  (await allows({ url: 'users/validate_token', params }, Boolean)) === false

/** What a sign-in ends with if the school doesn't know its own session. */
const notSignedIn = { status: 'NOT_SIGNED_IN', data: { error: 'Signing in didn’t work. Please try again.' } }
/** … and if another one has been admitted since. */
const overtaken = {
  status: 'OVERTAKEN',
  data: { error: 'Somebody has signed in to this browser meanwhile, in another window.' },
}

/** Between two tries. */
const pause = () => new Promise(done => setTimeout(done, 2000))

/** Signing in and out, and everything about one's own account. */
export const sessionApi = baseApi.injectEndpoints({
  endpoints: build => ({
    authenticatedStatus: build.query<boolean, void>({
      async queryFn(_, store, _options, request) {
        const token = await LuStorageService.getItem(tokenKey)
        let answer = await request('/authenticated')
        // About the last session, when the next one has begun meanwhile.
        if (token !== (await LuStorageService.getItem(tokenKey))) answer = await request('/authenticated')
        const isKnown = sessionApi.endpoints.authenticatedStatus.select()(store.getState() as never).data
        if (isKnown && isNobody(answer.data)) await startOf(store).clearScreen()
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
      // Whoever signs in after a session has ended by itself may be somebody else.
      keepUnusedDataFor: Number.POSITIVE_INFINITY,
    }),
    userSignIn: build.mutation<{ uid: string }, SignInBody>({
      async queryFn(body, store, _options, request) {
        const answer = await request({ url: '/users/sign_in', method: RestMethods.POST, body })
        if (answer.error) return { error: answer.error }
        const data = answer.data as { uid: string }
        const token = answer.meta?.response?.headers.get('Authorization') ?? ''
        const admission = randomId()
        await LuStorageService.setItem(admittedKey, admission)
        // With it the way leads straight home, from a page that stands until then.
        const current = await request({ url: '/users/current', headers: { Authorization: token } })
        if (isDenied(current.error)) return { error: notSignedIn }
        // Whoever has left the form meanwhile has given it up.
        if (store.signal.aborted) return { error: { status: 'GIVEN_UP' } }
        if (!(await isStored(admission, admittedKey))) return { error: overtaken }
        await beginSession(store, token, data.uid, (current.data as { user: User } | undefined)?.user)
        return { data }
      },
      // What is left of an earlier session has no say in it.
      extraOptions: { unanswered: 'fail', isOfNobody: true },
    }),
    /**
     * Another window has signed somebody in or out. Until the school says who it is, this page goes on with its own
     * session. The same person keeps what stands here, and finds it again where the old session has ended.
     */
    followSession: build.mutation<null, string | null>({
      async queryFn(token, store, _options, request): Promise<{ data: null }> {
        let user: User | undefined
        while (token) {
          const { data, error } = await request({ url: '/users/current', headers: { Authorization: token } })
          // Somebody else has signed in since, there or here.
          if (!(await isStored(token))) return { data: null }
          user = (data as { user: User } | undefined)?.user
          if (user || isDenied(error)) break
          await pause()
        }
        // Whoever is just signing in here keeps their page until that is decided.
        const stored = await LuStorageService.getLatest(tokenKey)
        const running = store.dispatch(sessionApi.util.getRunningMutationsThunk())
        await Promise.all(running.filter(({ arg }) => arg.endpointName === 'userSignIn'))
        if (!(await isStored(stored))) return { data: null }
        // Whoever is signing out here, too, leaves the page.
        const isLeaving = sessionApi.endpoints.leaving.select()(store.getState() as never).data
        if (!token || !user) await endSession(store, undefined, isLeaving ? '/' : undefined)
        else await beginSession(store, token, user._id, user, 'followSession')
        return { data: null }
      },
      extraOptions: { unanswered: 'fail' },
    }),
    /** Forgets a session that the school can't read any more. */
    dropSession: build.mutation<null, void>({
      async queryFn(_, store) {
        await endSession(store, undefined, '/')
        return { data: null }
      },
    }),
    /** Whether somebody is signing out, perhaps since before the app was closed or loaded anew. */
    leaving: build.query<Leaving, void>({
      async queryFn() {
        const token = await LuStorageService.getLatest(leavingKey)
        return { data: token && (await isStored(token)) ? 'waiting' : null }
      },
      keepUnusedDataFor: Number.POSITIVE_INFINITY,
    }),
    userSignOut: build.mutation<null, void>({
      async queryFn(_, store, _options, request) {
        await startOf(store).clearScreen()
        store.dispatch(showLeaving('waiting'))
        const token = await LuStorageService.getItem(tokenKey)
        const headers = { Authorization: token ?? '' }
        // Whoever has been told that it goes on by itself may have put the device down.
        let isPromised = token !== null && (await isStored(token, leavingKey))
        if (token) await LuStorageService.setItem(leavingKey, token)
        // Until the school has answered: whoever comes next mustn't find the session open.
        for (;;) {
          const { error } = await request({ url: '/users/sign_out', method: RestMethods.DELETE, headers })
          if (!error) break
          // The session may have ended before something else failed.
          const status = isUnanswered(error) ? undefined : (await request({ url: '/authenticated', headers })).data
          if (isNobody(status)) break
          if (status && !(isPromised && Number(error.status) >= 500)) {
            // Other windows see what is stored anew, and not what is gone.
            await LuStorageService.setItem(leavingKey, '')
            store.dispatch(showLeaving(null))
            return { error }
          }
          isPromised = true
          if (!isUnanswered(error) && (await isStored(token))) store.dispatch(showLeaving('failing'))
          await pause()
          // Another window has heard a refusal: whoever is here goes on.
          if ((await isStored(token)) && (await isStored('', leavingKey))) {
            store.dispatch(showLeaving(null))
            return { error }
          }
        }
        if (await isStored(token)) await endSession(store, 'userSignOut', '/')
        return { data: null }
      },
      extraOptions: { unanswered: 'fail' },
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
        const token = await LuStorageService.getItem(tokenKey)
        const body = { user: { state: 'archive' }, password }
        const answer = await request({ url: path`/users/${userId}/remove_user`, method: RestMethods.PUT, body })
        // The session may have ended before something else failed.
        if (answer.error && !isNobody((await request('/authenticated')).data)) return { error: answer.error }
        if (await isStored(token)) await endSession(store, 'deleteCurrentUser', '/')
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
