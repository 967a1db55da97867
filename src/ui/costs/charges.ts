import type { BillCharge } from '@/core/api/bills'
import { nameValue } from '@/core/texts/nameValue'
import { translate } from '@/core/texts/translate'

function chargeName({ event, service = '' }: BillCharge) {
  // The text of that key counts the mornings of a week.
  return event || (service === 'mornings' ? 'Mornings' : nameValue(service))
}

const isDeduction = ({ remarks }: BillCharge) => remarks === 'deductions'

export type NamedCharge = BillCharge & { name: string }

/** What makes a price up, and what is taken off it. */
export const splitCharges = (charges: BillCharge[]): { regular: NamedCharge[]; deductions: NamedCharge[] } => ({
  regular: charges.filter(charge => !isDeduction(charge)).map(charge => ({ ...charge, name: chargeName(charge) })),
  deductions: charges.filter(isDeduction).map(charge => ({ ...charge, name: charge.event || charge.service || '' })),
})

/** The same for a whole bill: it leaves out what costs nothing, and numbers its units. */
export function splitBillCharges(charges: BillCharge[]) {
  const { regular, deductions } = splitCharges(charges)
  let unitNumber = 0
  return {
    regular: regular
      .filter(({ cost, quantity }) => cost !== '0' && quantity !== 0)
      .map(charge => {
        if (charge.event || charge.service !== 'Unit') return charge
        unitNumber += 1
        return { ...charge, name: translate('LABEL_UNIT', { unitNumber }) }
      }),
    deductions,
  }
}
