import creditCard from 'lucide/dist/esm/icons/credit-card.mjs'
import { useFormState } from 'react-final-form'
import { ActivityIndicator, View } from 'react-native'
import type { ExtraCareRequest } from '@/core/api/extraCare'
import { readOnReturn } from '@/core/api/lists'
import { useVouchersByChildIdQuery } from '@/core/api/vouchers'
import { CareSlide } from '@/features/billing-store/parts/CareSlide'
import type { CareValues } from '@/features/billing-store/parts/careForm'
import { StoreHint } from '@/features/billing-store/parts/StoreHint'
import { RetryButton } from '@/ui/basics/RetryButton'
import { UIText } from '@/ui/basics/UIText'
import { useTheme } from '@/ui/theme/theme'
import { ExtraCareDatePicker } from './ExtraCareDatePicker'
import { useExtraHourWrite } from './useExtraHourWrite'
import { NoVoucherPurchased, VoucherBalanceCard } from './VoucherCard'

type AddExtraCareSlideProps = {
  onClose: () => void
  /** The request that is changed; new hours without it. */
  activeExtraCareRequest?: ExtraCareRequest
}

/** The office adds extra hours for a family that phones, or changes some. */
export const AddExtraCareSlide = ({ onClose, activeExtraCareRequest: request }: AddExtraCareSlideProps) => (
  <CareSlide
    title="LABEL_ADD_EXTRA_CARE"
    pickHeading="LABEL_PICK_YOUR_DESIRED_DAY_EXTRA_CARE"
    pickHint="HINT_PICK_A_DATE_EXTRA_CARE"
    picker={<ExtraCareDatePicker request={request} />}
    request={request}
    onSave={useExtraHourWrite(request)}
    onClose={onClose}
  >
    <VoucherOverview />
  </CareSlide>
)

/** What the child has left to pay with. Without any it can be given care all the same. */
function VoucherOverview() {
  const { values } = useFormState<CareValues>({ subscription: { values: true } })
  const student = values.selectedStudentData
  if (!student) return null
  return (
    <View style={{ gap: 12 }}>
      <UIText text="LABEL_VOUCHER_OVERVIEW" heading={3} weight="semiBold" />
      <StoreHint text="LABEL_PURCHASED_VOUCHER" icon={creditCard} color="success.500" />
      <Balance childId={student.ref_id} />
    </View>
  )
}

function Balance({ childId }: { childId: string }) {
  const theme = useTheme()
  const { currentData, isError, refetch } = useVouchersByChildIdQuery({ childId }, readOnReturn)
  if (currentData)
    return currentData.my_voucher ? <VoucherBalanceCard balance={currentData.my_voucher} /> : <NoVoucherPurchased />
  if (isError) return <RetryButton onPress={refetch} />
  return <ActivityIndicator color={theme.color('primary.500')} aria-label="Loading" />
}
