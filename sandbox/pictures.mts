import type { ServerResponse } from 'node:http'
import { portrait } from './pictures/portrait.mts'
import { tenantPictures } from './pictures/tenant.mts'
import { school } from './school.mts'

/** The school's pictures by name, and a portrait for everybody. */
export function sendPicture(response: ServerResponse, path: string) {
  const personId = /^\/pictures\/people\/(\w+)\.svg$/.exec(path)?.[1]
  const name = /^\/pictures\/([\w-]+)\.svg$/.exec(path)?.[1] ?? ''
  const isAdult = school.people.some(({ _id }) => _id === personId)
  const drawing = personId
    ? portrait(personId, isAdult ? 'adult' : 'child')
    : Object.hasOwn(tenantPictures, name) && tenantPictures[name]
  if (!drawing) return response.writeHead(404).end()
  response.writeHead(200, { 'content-type': 'image/svg+xml', 'cache-control': 'no-cache' })
  response.end(drawing)
}
