import { skipToken } from '@reduxjs/toolkit/query'
import creditCard from 'lucide/dist/esm/icons/credit-card.mjs'
import { type ComponentProps, useState } from 'react'
import { RefreshControl, View } from 'react-native'
import { useMyChildrenQuery } from '@/core/api/children'
import { readOnReturn } from '@/core/api/lists'
import { useMyVoucherQuery, useVouchersQuery } from '@/core/api/vouchers'
import { UserRole } from '@/core/enums/users'
import { fullName } from '@/core/utils/fullName'
import { BookedCareLink, StoreHint } from '@/features/billing-store/parts/StoreHint'
import { hasEnded, MissingAnswers } from '@/shell/pages/MissingAnswers'
import { PageTitle } from '@/shell/router/PageTitle'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { PageScroll } from '@/ui/basics/PageScroll'
import { UIText } from '@/ui/basics/UIText'
import { Unread } from '@/ui/notes/Unread'
import { Person } from '@/ui/people/Person'
import { themed } from '@/ui/theme/theme'
import { AvailAnExtraHourSlider } from './AvailAnExtraHourSlider'
import { PurchaseVoucherSlider } from './PurchaseVoucherSlider'
import { packs } from './packs'
import { NoVoucherPurchased, VoucherBalanceCard, VoucherCard } from './VoucherCard'

type Purchase = Omit<ComponentProps<typeof PurchaseVoucherSlider>, 'onClose'>

const useStyles = themed(theme => ({
  page: { flex: 1, backgroundColor: theme.color('white') },
  content: { gap: theme.space(8), width: '100%', maxWidth: 640, alignSelf: 'center', padding: theme.space(4) },
  section: { gap: theme.space(4) },
}))

/** Where a family buys care hours, sees how many are left, and spends them. */
export default function ParentVoucherScreen() {
  const [sheet, setSheet] = useState<Purchase | 'avail'>()
  const close = () => setSheet(undefined)
  return (
    <>
      <PageTitle>LABEL_VOUCHER</PageTitle>
      <MyVoucher onPurchase={setSheet} onAvailExtraCare={() => setSheet('avail')} />
      {sheet === 'avail' && <AvailAnExtraHourSlider onClose={close} />}
      {typeof sheet === 'object' && <PurchaseVoucherSlider {...sheet} onClose={close} />}
    </>
  )
}

type MyVoucherProps = { onPurchase: (purchase: Purchase) => void; onAvailExtraCare: () => void }

function MyVoucher({ onPurchase, onAvailExtraCare }: MyVoucherProps) {
  const styles = useStyles()
  const { currentUser, userMatchesRole } = useUserAuthority()
  const isParent = userMatchesRole(UserRole.PARENT)
  const [isPulled, setPulled] = useState(false)
  const family = useMyChildrenQuery(currentUser ? { parentId: currentUser._id } : skipToken)
  // The page is about the first child. Extra care can be booked for any of them.
  const child = family.currentData?.children[0]
  const offered = useVouchersQuery(packs, readOnReturn)
  const balance = useMyVoucherQuery(child ? { childId: child._id } : skipToken, readOnReturn)

  if (!family.currentData || !hasEnded(offered) || (child && !hasEnded(balance)))
    return <MissingAnswers reads={[family, offered, balance]} />

  const voucherData = offered.currentData?.vouchers[0]
  const hours = balance.currentData?.my_voucher
  const name = child && fullName(child.basic_profile)

  async function refresh() {
    setPulled(true)
    await Promise.all([offered.refetch(), child && balance.refetch()])
    setPulled(false)
  }

  return (
    <PageScroll
      showsVerticalScrollIndicator={false}
      refreshControl={<RefreshControl refreshing={isPulled} onRefresh={refresh} />}
      style={styles.page}
      contentContainerStyle={styles.content}
    >
      <View style={styles.section}>
        <UIText text="LABEL_VOUCHER" heading={1} size={18} weight="semiBold" />
        <StoreHint text="HINT_PARENT_VOUCHER" />
        {!offered.currentData && <Unread text="What the school sells couldn’t be read." retry={offered.refetch} />}
        {voucherData && (
          <VoucherCard
            voucher={voucherData}
            onPurchase={
              isParent && child ? () => onPurchase({ voucherData, childId: child._id, childName: name! }) : undefined
            }
          />
        )}
      </View>
      <View style={styles.section}>
        <StoreHint text="LABEL_YOUR_PURCHASED_VOUCHERS" icon={creditCard} color="success.500" />
        {child && <Person name={name} photo={child.basic_profile.avatar?.url} />}
        {child && !balance.currentData ? (
          <Unread text="The hours that are left couldn’t be read." retry={balance.refetch} />
        ) : hours ? (
          <VoucherBalanceCard balance={hours} onAvailExtraCare={isParent ? onAvailExtraCare : undefined} />
        ) : (
          <NoVoucherPurchased />
        )}
      </View>
      <BookedCareLink title="LABEL_AVILED_EXTRA_CARE" href="/my-store/my-voucher/my-extra-hour-requests" />
    </PageScroll>
  )
}
