import { baseApi, RestMethods } from './baseApi'

/** What can be paid online; each has an id of its own kind. */
export type CheckoutScope =
  'Bill' | 'Booking' | 'Lead' | 'Store::Participation' | 'Store::ExtraDayBillable' | 'Store::VoucherTransaction'

export type CheckoutRequest = { id: string; scope: CheckoutScope }

/** A payment on the provider's page. Its outcome arrives on the payment-state stream. */
export type PaymentIntent = { _id: string; redirects: { checkout_url: string } }

/** Online payments. They work without an account, too: a payment link is enough. */
const paymentsApi = baseApi.injectEndpoints({
  endpoints: build => ({
    checkout: build.mutation<{ payment_intent: PaymentIntent }, CheckoutRequest>({
      query: body => ({ url: '/postfinance/checkout', method: RestMethods.POST, body }),
      // Nothing is paid by it, and the school refuses what has been paid already.
      extraOptions: { unanswered: 'repeat' },
    }),
    /** Whether it has been paid. */
    paymentStatus: build.query<{ completed: boolean }, CheckoutRequest>({
      query: params => ({ url: '/payment_status', params }),
      providesTags: (_answer, _error, { scope }) => tagsOf(scope),
    }),
  }),
})

export const { useCheckoutMutation, usePaymentStatusQuery, useLazyPaymentStatusQuery } = paymentsApi

/** What else shows whether it has been paid, beside the bills. */
const paidTags = {
  // Places in camps and extra days can also be paid as bills.
  Bill: ['Camp', 'ExtraDay'],
  Booking: ['Event'],
  Lead: ['Lead'],
  'Store::Participation': ['Camp'],
  'Store::ExtraDayBillable': ['ExtraDay'],
  'Store::VoucherTransaction': ['Voucher'],
} as const satisfies Record<CheckoutScope, readonly string[]>

const tagsOf = (scope: CheckoutScope) => ['Bills' as const, ...paidTags[scope]]

/** Payments are made on the provider's page: no write of the app tells that something has become stale. */
export const readAnewAfterPayment = (scope: CheckoutScope) => baseApi.util.invalidateTags(tagsOf(scope))
