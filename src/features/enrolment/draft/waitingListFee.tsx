import type { LeadChild } from '@/core/api/leads'
import { useManifestQuery } from '@/core/api/tenant'
import { translate } from '@/core/texts/translate'
import { money } from '@/core/utils/money'
import { StringUtils } from '@/core/utils/StringUtils'
import { UIText } from '@/ui/basics/UIText'

const each = 300
/** In a text, where no line ends before the currency. */
const price = (amount: number) => money(amount).replace(' ', '\u00a0')

/** What a family pays for the places of its children on the waiting list, in francs. */
export const waitingListFee = (children: LeadChild[]) => each * children.length

/** What this fee is for, and how it adds up. */
export function WaitingListFee({ places, align }: { places: LeadChild[]; align?: 'center' }) {
  const { data: manifest } = useManifestQuery()
  const manifestName = StringUtils.capitalizeFirstLetter(manifest?.name ?? '')
  return (
    <>
      <UIText align={align}>{translate('HINT_WAITLISTED_FEE_INFO', { manifestName })}</UIText>
      {places.length > 0 && (
        <UIText align={align} weight="semiBold">
          {places.length > 1
            ? `${price(each)} for each of your ${places.length} children: ${price(waitingListFee(places))}`
            : `${price(each)} for your child`}
        </UIText>
      )}
    </>
  )
}
