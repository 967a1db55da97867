import outside from 'lucide/dist/esm/icons/external-link.mjs'
import { useCallback, useEffect, useRef, useState } from 'react'
import { ActivityIndicator, AppState, Platform, View } from 'react-native'
import { isDenied } from '@/core/api/isRefused'
import {
  type CheckoutRequest,
  readAnewAfterPayment,
  useCheckoutMutation,
  useLazyPaymentStatusQuery,
} from '@/core/api/payments'
import { SseProvider } from '@/core/live/SseProvider'
import { useAppDispatch } from '@/core/store/createStore'
import { money } from '@/core/utils/money'
import { openOutside } from '@/core/utils/outward'
import { LuButton } from '@/ui/basics/LuButton'
import { LuDangerButton } from '@/ui/basics/LuDangerButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { UIInfoCard } from '@/ui/notes/UIInfoCard'
import { useResponsiveValue } from '@/ui/theme/responsive'
import { themed, useTheme } from '@/ui/theme/theme'
import { PaymentOutcome } from './PaymentOutcome'
import { readPaymentState } from './paymentState'

export type PaymentProcessorProps = {
  checkoutData: CheckoutRequest
  amount: number | string
  /** What holds for whoever leaves without paying. */
  unpaidNote?: string
  /** Leaves out how to pay from one bank to another. */
  hideInvoiceHint?: boolean
  /** The person is done here, with a payment or without. */
  onDismiss: () => void
  /** The payment of this id has arrived. */
  onSuccess: (intentId: string) => void
}

type Progress = { status: 'idle' | 'complete' | 'failed' } | { status: 'processing'; intentId: string }
const idle: Progress = { status: 'idle' }

const useStyles = themed(theme => ({
  column: { width: '100%', alignItems: 'center', gap: theme.space(4) },
  // As high as the tallest view, so that the buttons keep their place.
  view: { width: '100%', minHeight: 172, alignItems: 'center', justifyContent: 'center', gap: theme.space(4) },
  payRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: 360,
    maxWidth: '100%',
    minHeight: 52,
    paddingHorizontal: theme.space(4),
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('gray.100'),
  },
  hint: { maxWidth: 360 },
}))

/** Takes one payment: on the provider's page, while this one waits for the school to say how it ended. */
export function PaymentProcessor({
  checkoutData: { id, scope },
  amount,
  unpaidNote,
  hideInvoiceHint = false,
  onDismiss,
  onSuccess,
}: PaymentProcessorProps) {
  const styles = useStyles()
  const [progress, setProgress] = useState(idle)
  const [sendCheckout, { data: checkout, isLoading, error }] = useCheckoutMutation()
  const dispatch = useAppDispatch()
  /** From when the provider's page opens, the payment can succeed without anybody here hearing of it. */
  const wasOpened = useRef(false)
  const buttonWidth = useResponsiveValue({ base: '100%' as const, sm: undefined })

  const asked = useRef<ReturnType<typeof sendCheckout>>(undefined)
  const askForCheckout = useCallback(() => {
    // Only the last answer counts, so that a refusal is told once.
    asked.current?.abort()
    asked.current = id ? sendCheckout({ id, scope }) : undefined
  }, [id, scope, sendCheckout])
  useEffect(() => {
    askForCheckout()
    // Without a connection it is still being asked for.
    return () => asked.current?.abort()
  }, [askForCheckout])

  useEffect(
    () => () => {
      if (wasOpened.current) dispatch(readAnewAfterPayment(scope))
    },
    [dispatch, scope],
  )

  // What the school refuses to take money for may have been paid elsewhere.
  useEffect(() => {
    if (isDenied(error)) dispatch(readAnewAfterPayment(scope))
  }, [dispatch, error, scope])

  // Who gave up waiting may have paid on the provider's page all the same. The school then refuses another checkout.
  useEffect(() => {
    if (progress.status !== 'idle') return
    const lookAgain = () => {
      if (wasOpened.current) askForCheckout()
    }
    const front = AppState.addEventListener('change', state => state === 'active' && lookAgain())
    // Of two windows side by side, neither ever leaves the screen.
    if (Platform.OS === 'web') window.addEventListener('focus', lookAgain)
    return () => {
      front.remove()
      if (Platform.OS === 'web') window.removeEventListener('focus', lookAgain)
    }
  }, [progress.status, askForCheckout])

  function restart() {
    setProgress(idle)
    askForCheckout()
  }

  const intent = id ? checkout?.payment_intent : undefined
  const address = intent?.redirects.checkout_url ?? ''
  const canPay = !isLoading && /^https?:\/\//i.test(address)

  // A browser opens the new tab only within the press itself: nothing may be awaited before.
  function openCheckout() {
    openOutside(address).catch(restart)
    wasOpened.current = true
    setProgress({ status: 'processing', intentId: intent!._id })
  }

  return (
    <View style={styles.column}>
      <View aria-live="polite" style={styles.view}>
        {progress.status === 'idle' && (
          <>
            <UIText heading={1} size={32} weight="semiBold" align="center">
              {money(amount, 'CHF 475')}
            </UIText>
            {error && !isDenied(error) ? (
              <LuButton variant="outline" onPress={askForCheckout}>
                BTN_RETRY
              </LuButton>
            ) : (
              <PayRow isLoading={isLoading} disabled={!canPay} onPress={openCheckout} />
            )}
            {!hideInvoiceHint && (
              <UIText text="HINT_INVOICE_QR" size={12} color="black60" align="center" style={styles.hint} />
            )}
          </>
        )}
        {progress.status === 'processing' && (
          <Waiting
            intentId={progress.intentId}
            checkoutData={{ id, scope }}
            onEnd={isPaid => {
              setProgress({ status: isPaid ? 'complete' : 'failed' })
              if (isPaid) onSuccess(progress.intentId)
            }}
          />
        )}
        {progress.status === 'complete' && <PaymentOutcome isPaid />}
        {progress.status === 'failed' && <PaymentOutcome isPaid={false} />}
      </View>
      {unpaidNote && progress.status !== 'complete' && <UIInfoCard info={unpaidNote} />}
      <View style={{ width: buttonWidth, marginBottom: 20 }}>
        {progress.status === 'complete' && <LuButton onPress={onDismiss}>BTN_DONE</LuButton>}
        {progress.status === 'failed' && <LuButton onPress={restart}>BTN_RETRY</LuButton>}
        {(progress.status === 'idle' || progress.status === 'processing') && (
          <LuDangerButton
            onPress={() => {
              if (progress.status === 'idle') onDismiss()
              restart()
            }}
          >
            BTN_CANCEL
          </LuDangerButton>
        )}
      </View>
    </View>
  )
}

type PayRowProps = { isLoading: boolean; disabled: boolean; onPress: () => void }

function PayRow({ isLoading, ...touchable }: PayRowProps) {
  const theme = useTheme()
  const styles = useStyles()
  return (
    <LuTouchableOpacity {...touchable} style={styles.payRow}>
      <UIText text="BTN_PAY_NOW" size={16} weight="semiBold" color={touchable.disabled ? 'black48' : 'black87'} />
      {isLoading ? (
        <ActivityIndicator size={18} color={theme.color('primary.500')} aria-label="Loading" />
      ) : (
        <LuIcon name={outside} size={18} color={touchable.disabled ? 'black38' : 'primary.500'} />
      )}
    </LuTouchableOpacity>
  )
}

type WaitingProps = { intentId: string; checkoutData: CheckoutRequest; onEnd: (isPaid: boolean) => void }

/** Waits until one payment has ended, whether the person is here or on the provider's page. */
function Waiting({ intentId, checkoutData, onEnd }: WaitingProps) {
  const theme = useTheme()
  const [askWhetherPaid] = useLazyPaymentStatusQuery()
  // The word can come twice before this view is gone, and after it.
  const isOver = useRef(false)
  useEffect(() => {
    isOver.current = false
    return () => {
      isOver.current = true
    }
  }, [])

  function end(isPaid: boolean) {
    if (isOver.current) return
    isOver.current = true
    onEnd(isPaid)
  }

  const isPaid = async () => (await askWhetherPaid(checkoutData)).data?.completed ?? false

  async function hear(state: string | undefined) {
    if (state === 'FULFILL') end(true)
    // Nothing is paid twice: of two payments for the same, one fails.
    if (state === 'FAILED' && !isOver.current) end(await isPaid())
  }

  /** It may have ended while there was no connection, and the school tells that only once. */
  const lookUp = async () => (await isPaid()) && end(true)

  return (
    <>
      <SseProvider
        pathname="/payment_intent_state"
        event="payment_intent_state"
        params={{ id: intentId }}
        onReceive={message => hear(readPaymentState(message))}
        onConnect={lookUp}
      />
      <ActivityIndicator size="large" color={theme.color('primary.500')} aria-label="Loading" />
      <UIText text="HINT_WAITING_PAYMENT" align="center" />
    </>
  )
}
