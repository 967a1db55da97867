import type { IncomingMessage, ServerResponse } from 'node:http'
import { spoken } from './days.mts'
import { readContract, signContract } from './enrolment.mts'

/** The page on which a family signs the contract for its child, outside the school’s app. */
export function sendContract(request: IncomingMessage, response: ServerResponse, url: URL) {
  const id = url.searchParams.get('id') ?? ''
  if (request.method === 'POST') {
    signContract(id)
    return response.writeHead(303, { location: url.pathname + url.search }).end()
  }
  const { name, start, charges, amount, isOpen, isSigned } = readContract(id)
  response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' })
  response.end(`<!doctype html><meta name="viewport" content="width=device-width"><title>Contract</title>
    <style>
      body { font: 18px/1.6 system-ui; max-width: 24rem; margin: 12vh auto; padding: 0 1.5rem; color: #2b3433 }
      h1 { font-size: 1.4rem; margin: 0 }
      table { width: 100%; margin-bottom: 1rem } td:last-child { text-align: right }
      button { font: inherit; width: 100%; padding: .7rem; border: 0; border-radius: 8px; background: #2b3433; color: #fff }
    </style>
    <h1>A place for ${plain(name)}</h1>
    <p>From ${start ? spoken(start) : 'now'} on. The first bill is CHF ${amount}.</p>
    <table>${charges.map(({ event, cost, remarks }) => `<tr><td>${event}</td><td>${remarks ? '-' : ''}${cost}</td></tr>`).join('')}</table>
    ${isOpen ? '<form method="post"><button>Sign</button></form>' : ''}
    ${isSigned ? '<p>This contract has been signed. Welcome to the school!</p>' : ''}
    ${isOpen || isSigned ? '' : '<p>This contract is no longer valid. Please give us a call.</p>'}`)
}

const signs: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;' }
const plain = (text: string) => text.replaceAll(/[&<>]/g, sign => signs[sign]!)
