import { useCallback, useRef, useState } from 'react'
import type { CheckoutRequest } from '@/core/api/payments'
import { translate } from '@/core/texts/translate'
import { LuActionSheet } from '@/ui/overlays/LuActionSheet'
import { showResultToast, toasts } from '@/ui/overlays/toasts'
import { hideLayer } from '@/ui/overlays/turns'
import { PaymentProcessor, type PaymentProcessorProps } from './PaymentProcessor'

type PaymentSlideProps = Omit<PaymentProcessorProps, 'onDismiss'> & { isOpen: boolean; onClose: () => void }

/**
 * Takes one payment on a sheet over the page. Each opening begins anew. Once the provider's page has been open, what is
 * on screen of bills, bookings and the like is read again when the sheet closes.
 */
export function PaymentSlide({ isOpen, onClose, ...payment }: PaymentSlideProps) {
  return (
    <LuActionSheet isOpen={isOpen} onClose={onClose} label="BTN_PAY_NOW">
      <LuActionSheet.Content style={{ paddingHorizontal: 24, paddingTop: 24 }}>
        <PaymentProcessor {...payment} onDismiss={onClose} />
      </LuActionSheet.Content>
    </LuActionSheet>
  )
}

export const thank = () => void showResultToast('success', translate('SUCCESS_PAYMENT'))

type Payment = Pick<PaymentSlideProps, 'checkoutData' | 'amount' | 'unpaidNote' | 'hideInvoiceHint'>

/**
 * All that a screen needs to take payments: `pay` opens the sheet, which belongs beside the screen's content, where no
 * refetch takes it away. `onPaid` comes once, when the sheet closes after a success; `onClosed` follows every close, for
 * screens that people leave then.
 *
 *   const { pay, paymentSheet } = usePaymentSheet()
 *   pay({ checkoutData: { id: bill.ref_id, scope: 'Bill' }, amount: bill.amount })
 */
export function usePaymentSheet(
  onPaid: (intentId: string, paid: CheckoutRequest) => void = thank,
  onClosed?: () => void,
) {
  const [payment, setPayment] = useState<Payment>()
  const paid = useRef<string>(undefined)

  const pay = useCallback((next: Payment) => {
    // "Payment successful" must not stand over a payment that fails.
    toasts.closeOutcomes()
    setPayment(next)
  }, [])

  async function close() {
    await hideLayer()
    const intentId = paid.current
    paid.current = undefined
    setPayment(undefined)
    if (intentId) onPaid(intentId, payment!.checkoutData)
    onClosed?.()
  }

  const paymentSheet = payment && (
    <PaymentSlide
      {...payment}
      isOpen
      onSuccess={intentId => {
        paid.current = intentId
      }}
      onClose={close}
    />
  )
  return { pay, paymentSheet }
}
