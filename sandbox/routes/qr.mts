import { toBuffer } from 'qrcode'
import { download, guarded, mayDo, open, Refusal } from '../rest.mts'
import { newDoorCode, school } from '../school.mts'

const active = () => ({ qr: { code: school.doorCode } })

// Whoever comes with a PIN has no session.
open('POST /qr/validate', ({ body }) => ({ valid: body?.code === school.doorCode }))

guarded('GET /qr/active', (_, user) => {
  if (!mayDo(user, 'qr.view') && !mayDo(user, 'pin_code_sign_in.view'))
    throw new Refusal(403, 'The code hangs at the door.')
  return active()
})

guarded(
  'POST /qr/generate',
  () => {
    school.doorCode = newDoorCode()
    return active()
  },
  'qr.create',
)

download(
  'GET /qr/download',
  async ({ query }) => {
    if (query.get('code') !== school.doorCode) throw new Refusal(404, 'This code is no longer in use.')
    return { name: 'door-code.png', type: 'image/png', content: await toBuffer(school.doorCode, { width: 800 }) }
  },
  'qr.view',
)
