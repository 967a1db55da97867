import { openOutside } from './outward'

/** Hands over to another app; a device without one stays where it is. */
const open = (address: string) => void openOutside(address).catch(() => {})

export function openInWhatsApp(phone?: string | null) {
  // The service takes digits only.
  if (phone) open(`https://wa.me/${phone.replace(/\D/g, '')}`)
}

export function openDialer(phone?: string | null) {
  // Without its "+" an international number reaches nobody.
  if (phone) open(`tel://${phone.replace(/\s/g, '')}`)
}
