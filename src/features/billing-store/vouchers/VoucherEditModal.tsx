import { latestOf, useReadAnew } from '@/core/api/latestOf'
import { useUpdateVoucherMutation, type Voucher, vouchersApi } from '@/core/api/vouchers'
import { translate } from '@/core/texts/translate'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { StringUtils } from '@/core/utils/StringUtils'
import type { DialogProps } from '@/shell/frame/modalStack'
import { UIText } from '@/ui/basics/UIText'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { LuTextArea } from '@/ui/fields/LuTextArea'
import { EditorForm } from '@/ui/forms/EditorForm'
import { DialogBox } from '@/ui/overlays/DialogBox'

const { required } = CommonValidators

/** The office words a pack of hours anew. What has been sold is what it was sold for, so its figures stay. */
export default function VoucherEditModal({ modal }: DialogProps<'VoucherEditModal'>) {
  const [update] = useUpdateVoucherMutation()
  const readVoucher = useReadAnew(vouchersApi.endpoints.voucher)
  const close = () => modal.closeModal()
  const voucher = modal.getParam('voucher')!
  const description = StringUtils.capitalizeFirstLetter(translate('LABEL_DESCRIPTION'))
  return (
    <DialogBox fixWidth headingText="LABEL_EDIT_VOUCHER" onPressCloseIcon={close}>
      <EditorForm<Voucher>
        at="panel"
        initialValues={voucher}
        keptAs={`voucher ${voucher._id}`}
        latest={() => latestOf(readVoucher({ voucherId: voucher._id }), ({ voucher }) => voucher)}
        onSave={voucher => update({ voucherId: voucher._id, body: { voucher } })}
        onSaved={close}
        onCancel={close}
        submitText="BTN_UPDATE"
      >
        <LuField name="title" validate={required}>
          {input => <LuInput {...input} label="LABEL_VOUCHER_NAME" testID="voucherName" />}
        </LuField>
        <Figure name="total_hours" label="LABEL_DURATION" unit="LABEL_HOURS" testID="duration" />
        <Figure name="price" label="LABEL_COST" unit="LABEL_CHF" testID="cost" />
        <UIText text={description} weight="semiBold" />
        <LuField name="description" validate={required}>
          {input => <LuTextArea {...input} aria-label={description} testID="description" />}
        </LuField>
      </EditorForm>
    </DialogBox>
  )
}

type FigureProps = { name: keyof Voucher; label: string; unit: string; testID: string }

const Figure = ({ name, label, unit, testID }: FigureProps) => (
  <LuField<number> name={name} validate={required}>
    {({ value }) => (
      <LuInput
        value={String(value)}
        label={label}
        disabled
        showActionHint
        actionHintLabel={translate(unit)}
        testID={testID}
      />
    )}
  </LuField>
)
