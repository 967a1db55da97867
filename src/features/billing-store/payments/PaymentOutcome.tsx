import paid from 'lucide/dist/esm/icons/circle-check-big.mjs'
import failed from 'lucide/dist/esm/icons/circle-x.mjs'
import { useLiveText } from '@/ui/basics/announce'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'

/** How a payment has ended, to be seen from afar. */
export function PaymentOutcome({ isPaid }: { isPaid: boolean }) {
  const text = isPaid ? 'LABEL_PAYMENT_SUCCESSFUL' : 'LABEL_PAYMENT_FAILED'
  useLiveText(text)
  return (
    <>
      <LuIcon name={isPaid ? paid : failed} size={64} color={isPaid ? 'success.500' : 'error.500'} />
      <UIText text={text} heading={1} size={18} weight="bold" align="center" />
    </>
  )
}
