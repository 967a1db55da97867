import type { IncomingMessage, ServerResponse } from 'node:http'
import type { User } from '../src/core/api/users.ts'
import { school } from './school.mts'

const tenant = 'oakvane'

export type Call = {
  /** What stands in the path for the names in the route. */
  params: Record<string, string>
  query: URLSearchParams
  // biome-ignore lint/suspicious/noExplicitAny: what a client sends can be anything; the handlers check what they use
  body: any
  token?: string
  /** The session as a browser proves it that opens the address by itself. */
  cookie?: string
  response: ServerResponse
}

type Answer = object | undefined
type Route = {
  method: string
  path: RegExp
  names: string[]
  answer: (call: Call) => Answer | Promise<Answer>
  /** Whether browsers open it by themselves, without the headers of the app. */
  isOpened?: boolean
}

const routes: Route[] = []

/** Ends a request with a status and a message for the person who made it. */
export class Refusal extends Error {
  readonly status: number
  constructor(status: number, message: string) {
    super(message)
    this.status = status
  }
}

/** Answers everybody, signed in or not: `open('GET /users/:id', …)`. */
export function open(pattern: string, answer: Route['answer'], isOpened = false) {
  const [method, path] = pattern.split(' ') as [string, string]
  const names = [...path.matchAll(/:(\w+)/g)].map(([, name]) => name!)
  routes.push({ method, path: new RegExp(`^${path.replaceAll(/:\w+/g, '([^/]+)')}$`), names, answer, isOpened })
}

/** Answers those who are signed in and hold the right, if one is named. */
export function guarded(pattern: string, answer: (call: Call, user: User) => Answer, right?: string) {
  open(pattern, call => {
    const user = userOf(call.token)
    if (!user) throw new Refusal(401, 'You need to sign in before continuing.')
    if (right && !mayDo(user, right)) throw new Refusal(403, 'You are not allowed to do this.')
    return answer(call, user)
  })
}

type SavedFile = { name: string; type: string; content: string | Uint8Array }

/** Hands out a file that the browser saves. */
export function sendFile(response: ServerResponse, { name, type, content }: SavedFile) {
  response.writeHead(200, {
    'content-type': type,
    'content-disposition': `attachment; filename*=UTF-8''${encodeURIComponent(name)}`,
    'cache-control': 'no-store',
  })
  response.end(content)
}

/** Hands a file to whoever holds the right: a browser that opens the address sends its cookie, the app on a phone its token. */
export function download(pattern: string, answer: (call: Call) => SavedFile | Promise<SavedFile>, right: string) {
  const save: Route['answer'] = async call => {
    const user = userOf(call.token ?? call.cookie)
    if (!user) throw new Refusal(401, 'You need to sign in before continuing.')
    if (!mayDo(user, right)) throw new Refusal(403, 'You are not allowed to do this.')
    sendFile(call.response, await answer(call))
    return undefined
  }
  open(pattern, save, true)
}

export const userOf = (token: string | undefined) =>
  school.people.find(({ _id }) => token !== undefined && _id === school.sessions.get(token))

export const mayDo = (user: User, right: string) =>
  school.permissions
    .get(user._id)
    ?.permissions.some(({ actions }) => actions.some(({ name, enabled }) => enabled && name === right)) ?? false

/** The session of a request that the browser makes by itself, such as a download or the event stream. */
export function cookieToken(request: IncomingMessage) {
  const [, value] = /(?:^|;\s*)session=([^;]+)/.exec(request.headers.cookie ?? '') ?? []
  return value && decodeURIComponent(value)
}

/** Does the work of one request; whatever fails in it becomes an answer. */
export async function answering(response: ServerResponse, work: Promise<unknown>) {
  try {
    await work
  } catch (failure) {
    const refusal = failure instanceof Refusal ? failure : new Refusal(500, 'The school made a mistake.')
    if (refusal !== failure) console.error(failure)
    sendJson(response, refusal.status, { error: { message: refusal.message } })
  }
}

export async function answerRest(request: IncomingMessage, response: ServerResponse, url: URL) {
  const path = url.pathname.replace(/^\/api\/v1/, '')
  const route = routes.find(route => route.method === request.method && route.path.test(path))
  if (!route?.isOpened && request.headers['x-tenant-id'] !== tenant) throw new Refusal(400, 'The school is not named.')
  if (!route) throw new Refusal(404, 'There is no such address.')
  const segments = route.path.exec(path)!.slice(1).map(decodeURIComponent)
  const params = Object.fromEntries(route.names.map((name, i) => [name, segments[i]!]))
  const body = await readBody(request)
  const answer = await route.answer({
    params,
    query: url.searchParams,
    body,
    token: request.headers.authorization,
    cookie: cookieToken(request),
    response,
  })
  if (!response.headersSent) sendJson(response, 200, answer ?? {})
}

export function sendJson(response: ServerResponse, status: number, body: object) {
  response.writeHead(status, { 'content-type': 'application/json', 'cache-control': 'no-store' })
  response.end(JSON.stringify(body))
}

/** What a request brings: a form, or whatever its JSON says. */
export async function readBody(request: IncomingMessage) {
  const type = request.headers['content-type'] ?? ''
  const sent = new Response(await readBytes(request), { headers: { 'content-type': type } })
  try {
    if (type.startsWith('multipart/form-data')) return await sent.formData()
    const text = await sent.text()
    return text ? JSON.parse(text) : undefined
  } catch {
    throw new Refusal(400, 'The request is not readable.')
  }
}

export async function readBytes(request: IncomingMessage) {
  const parts: Buffer[] = []
  for await (const part of request) parts.push(part as Buffer)
  return Buffer.concat(parts)
}
