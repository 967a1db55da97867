import { isOutward } from '@/core/utils/outward'

/** Has the browser save what lies at an address. It does so within a press only. */
export async function saveFrom(address: string, _name: string): Promise<unknown> {
  if (!isOutward(address)) return undefined
  const link = document.createElement('a')
  Object.assign(link, { href: address, download: '', target: '_blank', rel: 'noreferrer' })
  link.click()
  return undefined
}
