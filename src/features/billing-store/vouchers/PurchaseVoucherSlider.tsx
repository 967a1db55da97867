import { View } from 'react-native'
import { usePurchaseVoucherMutation, type Voucher } from '@/core/api/vouchers'
import { translate } from '@/core/texts/translate'
import { money } from '@/core/utils/money'
import { usePaymentSheet } from '@/features/billing-store/payments/PaymentSlide'
import { UIText } from '@/ui/basics/UIText'
import { IncrementCounter } from '@/ui/choices/IncrementCounter'
import { LuField } from '@/ui/fields/LuField'
import { EditorForm } from '@/ui/forms/EditorForm'
import { UIRichText } from '@/ui/notes/UIRichText'
import { LuActionSheet } from '@/ui/overlays/LuActionSheet'
import { themed } from '@/ui/theme/theme'

type PurchaseVoucherSliderProps = {
  onClose: () => void
  /** For whom the hours are. */
  childId: string
  childName: string
  /** The pack on offer. */
  voucherData: Voucher
}

const useStyles = themed(theme => ({
  pack: {
    paddingHorizontal: theme.space(4),
    paddingVertical: theme.space(3),
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('primary.50'),
  },
  choice: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.space(3) },
  hours: {
    flexGrow: 1,
    flexBasis: 120,
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: theme.space(4),
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('gray.100'),
  },
  sums: { gap: theme.space(2), paddingTop: theme.space(3), borderTopWidth: 1, borderColor: theme.color('black12') },
  sum: { flexDirection: 'row', justifyContent: 'space-between', gap: theme.space(3) },
}))

/** A family buys packs of care hours for a child. They are there once they have been paid, so the payment follows. */
export function PurchaseVoucherSlider({ onClose, childId, childName, voucherData }: PurchaseVoucherSliderProps) {
  const styles = useStyles()
  const [purchase] = usePurchaseVoucherMutation()
  const { pay, paymentSheet } = usePaymentSheet(undefined, onClose)
  const { title, description, total_hours, price } = voucherData

  async function buy({ voucherQty: quantity }: { voucherQty: number }) {
    const total_cost = quantity * price
    const my_voucher = {
      title,
      description,
      total_hours: quantity * total_hours,
      quantity,
      total_cost,
      child_id: childId,
    }
    const outcome = await purchase({ body: { my_voucher } })
    const id = outcome.data?.transaction_id
    if (id) pay({ checkoutData: { id, scope: 'Store::VoucherTransaction' }, amount: total_cost, hideInvoiceHint: true })
    return outcome
  }

  return (
    <LuActionSheet isOpen onClose={onClose} label="LABEL_PURCHASE_VOUCHER">
      <EditorForm<{ voucherQty: number }>
        at="panel"
        initialValues={{ voucherQty: 1 }}
        onSave={buy}
        submitText="BTN_PROCEED_PAYMENT"
        testID="proceedPaymentBtn"
        onCancel={onClose}
        style={{ gap: 16 }}
      >
        <View>
          <UIText text="LABEL_PURCHASE_VOUCHER" heading={2} size={18} weight="semiBold" />
          <UIText color="black60">{childName}</UIText>
        </View>
        <UIText color="black60">{translate('HINT_PURCHASE_MORE_VOUCHER', { hours: total_hours })}</UIText>
        <View style={styles.pack}>
          <UIRichText
            text="LABEL_PURCHASE_VOUCHER_DESCRIPTION"
            values={{ hour: total_hours, price }}
            tags={[{}, { weight: 'bold' }]}
          />
        </View>
        <LuField<number> name="voucherQty">
          {({ value: quantity, onChange }) => (
            <View style={{ gap: 16 }}>
              <View style={styles.choice}>
                <View style={styles.hours}>
                  <UIText>{`${quantity * total_hours} ${translate('LABEL_HOURS')}`}</UIText>
                </View>
                <IncrementCounter aria-label="LABEL_VOUCHER_QUANTITY" value={quantity} min={1} onChange={onChange} />
              </View>
              <View style={styles.sums}>
                <View style={styles.sum}>
                  <UIText text="LABEL_VOUCHER_QUANTITY" />
                  <UIText weight="semiBold">{quantity}</UIText>
                </View>
                <View style={styles.sum}>
                  <UIText text="LABEL_TOTAL_PAYABLE" />
                  <UIText weight="bold">{money(quantity * price)}</UIText>
                </View>
              </View>
            </View>
          )}
        </LuField>
      </EditorForm>
      {paymentSheet}
    </LuActionSheet>
  )
}
