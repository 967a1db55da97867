import { checkCaptcha } from '../captcha.mts'
import { guarded, mayDo, open, Refusal, userOf } from '../rest.mts'
import { school } from '../school.mts'
import { downloadAddress, storeFile, uploadAddress } from '../storage.mts'

const limit = 5 * 1024 * 1024

open('POST /attachment/upload', ({ body, token }) => {
  const parts = body instanceof FormData ? [...body.values()] : []
  if (!userOf(token)) {
    const captcha = body instanceof FormData && body.get('recaptcha_token')
    if (!captcha) throw new Refusal(401, 'You need to sign in before continuing.')
    // Who enrols a child has no account yet, and sends the photos of those who will pick it up.
    checkCaptcha(captcha, 'mailPasswordReset')
  }
  const file = parts.find(part => part instanceof File)
  if (!file) throw new Refusal(422, 'There is no file in the form.')
  if (file.size > limit) throw new Refusal(413, 'The file is larger than 5 MB.')
  return { upload: storeFile(file) }
})

guarded('GET /assets/upload_api', () => ({ upload_url: uploadAddress() }))

guarded('POST /attachment/create_download', ({ body }, user) => {
  const bill = school.bills.find(({ invoice }) => invoice?.number === body?.blob)
  if (bill && !bill.parent_ids.includes(user._id) && !mayDo(user, 'bill.invoice.view'))
    throw new Refusal(403, 'This is not your bill.')
  return { download_url: downloadAddress(body?.blob, body?.disposition === 'inline' ? 'inline' : 'attachment') }
})
