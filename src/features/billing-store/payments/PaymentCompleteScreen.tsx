import { useLocalSearchParams } from 'expo-router'
import { PageTitle } from '@/shell/router/PageTitle'
import { UIText } from '@/ui/basics/UIText'
import { PaymentCard } from './PaymentCard'
import { PaymentOutcome } from './PaymentOutcome'

/** Where the provider of payments sends people when they have finished there. */
export default function PaymentCompleteScreen() {
  const isPaid = useLocalSearchParams<{ status?: string }>().status === 'fulfilled'
  return (
    <PaymentCard>
      <PageTitle>{isPaid ? 'LABEL_PAYMENT_SUCCESSFUL' : 'LABEL_PAYMENT_FAILED'}</PageTitle>
      <PaymentOutcome isPaid={isPaid} />
      <UIText text="HINT_PAYMENT_SUCCESSFUL" align="center" style={{ maxWidth: '70%' }} />
    </PaymentCard>
  )
}
