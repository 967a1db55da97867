import { skipToken } from '@reduxjs/toolkit/query'
import { Redirect, useLocalSearchParams } from 'expo-router'
import { type ComponentType, useEffect } from 'react'
import { readOnReturn } from '@/core/api/lists'
import { usePaymentStatusQuery } from '@/core/api/payments'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useSetParams } from '@/shell/router/useSetParams'
import { useFormAddress } from '../draft/useFormAddress'
import { withOwnLead } from '../draft/withOwnLead'

const form = '/onboarding/form'

/** A page between the form and the waiting list. Before the school has the lead, it leads back to the form. */
export const withSentLead = (Page: ComponentType) =>
  withOwnLead(function SentLead() {
    const { hrefTo } = useFormAddress()
    const { leadId } = useLocalSearchParams<{ leadId?: string }>()
    return leadId ? <Page /> : <Redirect href={hrefTo(form)} />
  })

/** From one of these pages to the next. Behind a lead that has been paid, the form begins anew. */
export function useReviewSteps() {
  const router = useExtendedRouter()
  const { hrefTo } = useFormAddress()
  const { leadId } = useLocalSearchParams<{ leadId?: string }>()
  const setParams = useSetParams<{ from: string }>()
  const payment = usePaymentStatusQuery(leadId ? { id: leadId, scope: 'Lead' } : skipToken, readOnReturn)
  const isPaid = payment.data?.completed ?? false

  // So does that behind the arrow above the page.
  useEffect(() => {
    if (isPaid) setParams({ from: form })
  }, [isPaid, setParams])

  return {
    payment,
    isPaid,
    goOn: (page: string) => router.push(hrefTo(`${form}/review/${page}`)),
    goBack: (page = '') => router.replace(isPaid ? form : hrefTo(`${form}/review${page}`)),
    leave: () => router.replace(isPaid ? form : hrefTo(form)),
  }
}
