import { useLazyCheckDiscountCodeQuery } from '@/core/api/leads'
import { useManifestQuery } from '@/core/api/tenant'
import { useAppDispatch } from '@/core/store/createStore'
import { leadFormActions } from '@/core/store/leadFormSlice'
import { translate } from '@/core/texts/translate'
import { FormValidators } from '@/core/utils/FormValidators'
import { UIText } from '@/ui/basics/UIText'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { LuModal } from '@/ui/overlays/LuModal'
import { showResultToast } from '@/ui/overlays/toasts'

/** Lets a family in which somebody works for the school name the code that lowers its fees. */
export function StaffDiscountCodeModal({ isOpen, onClose }: { isOpen: boolean; onClose: () => void }) {
  const dispatch = useAppDispatch()
  const { data: manifest } = useManifestQuery()
  const [checkCode] = useLazyCheckDiscountCodeQuery()

  async function redeem({ discount_code }: { discount_code: string }) {
    const outcome = await checkCode({ discountCode: discount_code }, true)
    const discount_type = outcome.data?.discount_type
    if (discount_type) dispatch(leadFormActions.upsertLeadForm({ discount_code, discount_type }))
    else showResultToast('error', outcome.isError ? 'ERROR_SERVER' : 'ERROR_INVALID_CODE')
    return discount_type ? { data: discount_type } : { error: 'invalid' }
  }

  return (
    <LuModal<{ discount_code: string }>
      isOpen={isOpen}
      onClose={onClose}
      headingText="Redeem Staff Benefits"
      primaryBtnText="Redeem"
      showCloseButton
      onSubmit={redeem}
    >
      <UIText style={{ marginBottom: 16 }}>
        {translate('HINT_STAFF_DISCOUNT', { manifestAppName: manifest?.app_name ?? '' })}
      </UIText>
      <LuField name="discount_code" validate={FormValidators.required}>
        {input => <LuInput {...input} label="LABEL_DISCOUNT_CODE" />}
      </LuField>
    </LuModal>
  )
}
