import http from 'node:http'
import './clock.mts'
import { passOn, passSocketOn, sendBuiltApp, startBundler } from './app.mts'
import { answerHelper } from './helpers.mts'
import { acceptListener } from './live.mts'
import { sendPicture } from './pictures.mts'
import { answering, answerRest } from './rest.mts'
import { settings } from './settings.mts'
import { answerStorage } from './storage.mts'
import './routes/attachments.mts'
import './routes/session.mts'
import './routes/tenant.mts'
import './routes/users.mts'
import './routes/accounts.mts'
import './routes/peopleLists.mts'
import './routes/permissions.mts'
import './routes/notifications.mts'
import './routes/groups.mts'
import './routes/children.mts'
import './routes/attendance.mts'
import './routes/leaves.mts'
import './routes/meals.mts'
import './routes/plans.mts'
import './routes/leads.mts'
import './routes/confirmations.mts'
import './routes/tours.mts'
import './routes/events.mts'
import './routes/eventTypes.mts'
import './routes/rsvp.mts'
import './routes/qr.mts'
import './routes/bills.mts'
import './routes/payments.mts'
import './routes/camps.mts'
import './routes/extraDays.mts'
import './routes/vouchers.mts'
import './routes/lounge.mts'

// A school and its app on one origin: REST, live events and pictures by themselves, the rest from the built app or,
// with --dev, from the bundler.
const app = process.argv.includes('--dev') ? startBundler() : settings.app

const server = http.createServer((request, response) => {
  // Node’s own header goes by the clock of the machine.
  response.setHeader('Date', new Date().toUTCString())
  const url = URL.parse(request.url!, settings.site)
  if (!url) return response.writeHead(400).end()
  if (url.pathname.startsWith('/api/v1/')) return answering(response, answerRest(request, response, url))
  if (url.pathname.startsWith('/sandbox/')) return answering(response, answerHelper(request, response, url))
  if (url.pathname.startsWith('/storage/')) return answering(response, answerStorage(request, response, url))
  if (url.pathname.startsWith('/pictures/')) return sendPicture(response, url.pathname)
  return app ? passOn(app, request, response) : sendBuiltApp(request, response, url.pathname)
})

server.on('upgrade', (request, socket, head) => {
  if (request.url === '/events') acceptListener(request, socket, head)
  else if (app) passSocketOn(app, request, socket, head)
  else socket.destroy()
})

const advice: Record<string, string> = {
  EADDRINUSE: `Port ${settings.port} is taken. Set another one: PORT=8090 npm start`,
  EADDRNOTAVAIL: `This machine isn’t ${settings.host}. Set SANDBOX_HOST to the address that it has in its network.`,
}
server.on('error', (failure: NodeJS.ErrnoException) => {
  if (!advice[failure.code!]) throw failure
  console.error(advice[failure.code!])
  process.exit(1)
})

// A test that has started this school may end before it can say so.
process.on('disconnect', () => process.exit())

server.listen(settings.port, settings.host, () => console.log(`Oakvane is at ${settings.site}`))
