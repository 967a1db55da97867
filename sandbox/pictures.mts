import type { ServerResponse } from 'node:http'
import { portrait } from './pictures/portrait.mts'
import { tenantPictures } from './pictures/tenant.mts'

/** The school's pictures by name, and a portrait for everybody: /pictures/people/child/feminine/{id}.svg. */
export function sendPicture(response: ServerResponse, path: string) {
  const [, kind, look, id] = /^\/pictures\/people\/(child|adult)\/(feminine|masculine)\/(\w+)\.svg$/.exec(path) ?? []
  const name = /^\/pictures\/([\w-]+)\.svg$/.exec(path)?.[1] ?? ''
  const drawing = id
    ? portrait(id, kind as 'child' | 'adult', look as 'feminine' | 'masculine')
    : Object.hasOwn(tenantPictures, name) && tenantPictures[name]
  if (!drawing) return response.writeHead(404).end()
  response.writeHead(200, { 'content-type': 'image/svg+xml', 'cache-control': 'no-cache' })
  response.end(drawing)
}
