import { pdf } from '../pdf.mts'
import { policies, pricesFor } from './priceList.mts'

export type StoredFile = {
  name: string
  type: string
  /** Missing from a damaged file, whose download fails. */
  content?: Blob
}

export const document = (name: string, ...lines: string[]): StoredFile => ({
  name,
  type: 'application/pdf',
  content: new Blob([pdf(lines)]),
})

/** Files by their names in the storage; two of them can't be downloaded, to see what the app makes of it. */
export const seedFiles = () =>
  new Map<string, StoredFile>([
    ['menu.pdf', document('Menu of the week.pdf', 'Menu of the week', 'Monday: pumpkin soup', 'Tuesday: lasagne')],
    ['packing-list.pdf', document('Packing list.pdf', 'Forest camp', 'Rain jacket', 'Water bottle', 'Sun hat')],
    ['doctors-note.pdf', document('Doctor’s note.pdf', 'To whom it may concern', 'Please let the child rest.')],
    ['diploma.pdf', document('Diploma in early education.pdf', 'Diploma in early education', 'Grace Whitfield')],
    ['first-aid.pdf', document('First aid.pdf', 'First aid for small children', 'Grace Whitfield')],
    ['prices-toddler.pdf', document('Nido and Toddler.pdf', 'Nido and Toddler', ...pricesFor('nido', 'toddler'))],
    ['prices-primary.pdf', document('Primary.pdf', 'Primary and Elementary', ...pricesFor('primary', 'elementary'))],
    ['financial-policies.pdf', document('Financial Policies.pdf', 'Financial Policies', ...policies)],
    ['INV-7', document('INV-7.pdf', 'Invoice INV-7', 'Care in March: CHF 1240.00')],
    ['damaged.pdf', { name: 'Damaged.pdf', type: 'application/pdf' }],
    ['empty.pdf', { name: 'Empty.pdf', type: 'application/pdf', content: new Blob([]) }],
  ])
