import { Redirect, useLocalSearchParams, useRouter } from 'expo-router'
import { useState } from 'react'
import { ActivityIndicator, View } from 'react-native'
import { readOnReturn } from '@/core/api/lists'
import { type CheckoutRequest, type CheckoutScope, usePaymentStatusQuery } from '@/core/api/payments'
import { urlByName, useManifestQuery } from '@/core/api/tenant'
import { PageTitle } from '@/shell/router/PageTitle'
import { LuButton } from '@/ui/basics/LuButton'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { useMdMediaQuery } from '@/ui/theme/responsive'
import { themed, useTheme } from '@/ui/theme/theme'
import { PaymentCard } from './PaymentCard'
import { PaymentOutcome } from './PaymentOutcome'
import { PaymentProcessor } from './PaymentProcessor'

const useStyles = themed(theme => ({
  // The school's name keeps its place while this changes.
  payment: { width: '100%', minHeight: 256, alignItems: 'center', justifyContent: 'center', gap: theme.space(4) },
}))

/** Lets anybody who holds a payment link pay, with an account or without. */
export default function PayScreen() {
  const { amount, scope, id } = useLocalSearchParams<{ amount?: string; scope?: CheckoutScope; id?: string }>()
  // In the link it is counted in the hundredth part of a franc.
  const francs = amount ? Number(amount) / 100 : Number.NaN
  if (!scope || !id || !Number.isFinite(francs)) return <Redirect href="/" />
  return <PayCard key={`${scope} ${id}`} checkoutData={{ id, scope }} amount={francs} />
}

function PayCard({ checkoutData, amount }: { checkoutData: CheckoutRequest; amount: number }) {
  const theme = useTheme()
  const styles = useStyles()
  const router = useRouter()
  const isWide = useMdMediaQuery()
  const { data: manifest } = useManifestQuery()
  // Whoever comes back from the provider's page learns how it stands, even if the connection was gone meanwhile.
  const { data, isError, refetch } = usePaymentStatusQuery(checkoutData, readOnReturn)
  const [hasSucceeded, setSucceeded] = useState(false)
  const isPaid = hasSucceeded || data?.completed

  return (
    <PaymentCard>
      <PageTitle>{isPaid ? 'LABEL_PAYMENT_SUCCESSFUL' : 'BTN_PAY_NOW'}</PageTitle>
      <UIImage
        source={urlByName(manifest?.icons, 'web_logo')}
        alt={manifest?.app_name}
        width={isWide ? 256 : 200}
        height={72}
      />
      <View style={styles.payment}>
        {isPaid ? (
          <PaymentOutcome isPaid />
        ) : data ? (
          <PaymentProcessor
            checkoutData={checkoutData}
            amount={amount}
            onDismiss={() => router.replace('/')}
            onSuccess={() => setSucceeded(true)}
          />
        ) : // Nobody is offered to pay for what may have been paid.
        isError ? (
          <>
            <UIText heading={1} size={18} weight="semiBold" align="center">
              We can’t see right now whether this has been paid.
            </UIText>
            <LuButton variant="outline" onPress={refetch}>
              BTN_RETRY
            </LuButton>
          </>
        ) : (
          <ActivityIndicator size="large" color={theme.color('primary.500')} aria-label="Loading" />
        )}
      </View>
    </PaymentCard>
  )
}
