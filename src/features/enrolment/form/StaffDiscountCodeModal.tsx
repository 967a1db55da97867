import circleCheck from 'lucide/dist/esm/icons/circle-check.mjs'
import { useEffect, useState } from 'react'
import { useField } from 'react-final-form'
import { View } from 'react-native'
import { useLazyCheckDiscountCodeQuery } from '@/core/api/leads'
import { useManifestQuery } from '@/core/api/tenant'
import { useAppDispatch } from '@/core/store/createStore'
import { leadFormActions } from '@/core/store/leadFormSlice'
import { translate } from '@/core/texts/translate'
import { CommonValidators, type Validator } from '@/core/utils/CommonValidators'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { LuModal } from '@/ui/overlays/LuModal'
import { themed } from '@/ui/theme/theme'

/** What each code takes off the tuition fees, in per cent; "unknown" for one that the school hasn't answered for. */
type Discounts = Record<string, number | 'unknown'>

/** Lets a family in which somebody works for the school name the code that lowers its fees. */
export function StaffDiscountCodeModal({ isOpen, onClose }: { isOpen: boolean; onClose: () => void }) {
  const dispatch = useAppDispatch()
  const { data: manifest } = useManifestQuery()
  const [checkCode] = useLazyCheckDiscountCodeQuery()
  const [discounts, setDiscounts] = useState<Discounts>({})

  async function check(typed: string) {
    const code = typed.trim()
    const { data } = await checkCode({ discountCode: code }, true)
    const discount = data ? (data.discount_type ?? 0) : 'unknown'
    setDiscounts(others => ({ ...others, [code]: discount }))
    return discount
  }

  // One that couldn't be checked is asked about once more by the button.
  async function redeem({ discount_code }: { discount_code: string }) {
    const discount_type = await check(discount_code)
    if (discount_type === 'unknown' || discount_type === 0) return { error: 'without effect' }
    dispatch(leadFormActions.upsertLeadForm({ discount_code: discount_code.trim(), discount_type }))
    return { data: discount_type }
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
      <CodeField
        discounts={discounts}
        validate={async code => ((await check(String(code))) === 0 ? 'ERROR_INVALID_CODE' : undefined)}
      />
    </LuModal>
  )
}

const useStyles = themed(theme => ({
  discount: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(2),
    marginTop: theme.space(2),
    padding: theme.space(3),
    borderWidth: 1,
    borderRadius: theme.radius.md,
    borderColor: theme.color('black12'),
  },
}))

function CodeField({ discounts, validate }: { discounts: Discounts; validate: Validator }) {
  const styles = useStyles()
  const { input } = useField<string>('discount_code', { subscription: { value: true } })
  // Keyboards of phones put a space behind a word.
  const discount = discounts[input.value?.trim()]
  const isTyping = useIsTyping(input.value)
  const failure = discount === 'unknown' ? 'ERROR_CHECK_CODE' : discount === 0 ? 'ERROR_INVALID_CODE' : undefined
  return (
    <>
      <LuField
        name="discount_code"
        validate={CommonValidators.compose(CommonValidators.required, validate)}
        error={isTyping ? undefined : failure}
      >
        {input => (
          <LuInput {...input} label="LABEL_DISCOUNT_CODE" testID="discountCodeInput" autoCapitalize="characters" />
        )}
      </LuField>
      <View aria-live="polite">
        {typeof discount === 'number' && discount > 0 && (
          <View style={styles.discount}>
            <LuIcon name={circleCheck} color="success.700" />
            <UIText text={translate('LABEL_PERCENT_DISCOUNT_TUITION', { percent: discount })} />
          </View>
        )}
      </View>
    </>
  )
}

/** Half a code is no error yet: whether somebody has typed within the last moment. */
function useIsTyping(text: string) {
  const [settled, setSettled] = useState(text)
  useEffect(() => {
    const timer = setTimeout(() => setSettled(text), 600)
    return () => clearTimeout(timer)
  }, [text])
  return text !== settled
}
