import { useState } from 'react'
import type { ExtraCareRequest } from '@/core/api/extraCare'
import { readOnReturn } from '@/core/api/lists'
import { useVouchersQuery } from '@/core/api/vouchers'
import { translate } from '@/core/texts/translate'
import { CareTop } from '@/features/billing-store/parts/CareTop'
import { openModal } from '@/shell/frame/modalStack'
import { ListAnswer } from '@/shell/pages/ListAnswer'
import { PageSheet } from '@/shell/pages/StaffPage'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuEmptyStateView } from '@/ui/basics/LuEmptyStateView'
import { ChipChoice } from '@/ui/choices/ChipChoice'
import { CardGrid } from '@/ui/layout/CardGrid'
import { UIRichText } from '@/ui/notes/UIRichText'
import { AddExtraCareSlide } from './AddExtraCareSlide'
import { ExtraCareRequestListing } from './ExtraCareRequestListing'
import { packs } from './packs'
import { VoucherCard } from './VoucherCard'

/** The packs of hours that the school sells, and the extra hours that they are spent on, for the staff. */
export function Voucher({ urlParams }: { urlParams: { voucher?: string } }) {
  const { currentUserHasPermission: may } = useUserAuthority()
  const [open, setOpen] = useState<{ request?: ExtraCareRequest }>()
  const tabs = [{ value: 'voucher', label: translate('LABEL_VOUCHER').toUpperCase() }]
  if (may(['store.voucher.view_extra_hour_requests']))
    tabs.push({ value: 'extraCare', label: translate('LABEL_EXTRA_CARE_REQUEST').toUpperCase() })
  // What families ask for comes first, unless an address leads to the packs.
  const [chosen, setTab] = useState(urlParams.voucher && 'voucher')
  const tab = chosen || tabs.at(-1)!.value

  return (
    <>
      <CareTop
        buttonText="BTN_AVAIL_EXTRA_CARE"
        onAvail={may(['store.voucher.avail_extra_hours']) ? () => setOpen({}) : undefined}
      >
        <UIRichText text="LABEL_VOUCHER_DESCRIPTION" tags={[{}, { weight: 'bold' }]} style={{ flexShrink: 1 }} />
      </CareTop>
      <ChipChoice aria-label={translate('LABEL_VOUCHER')} items={tabs} value={tab} onChange={setTab} />
      {tab === 'voucher' ? (
        <Packs />
      ) : (
        <ExtraCareRequestListing onEditExtraHourRequest={request => setOpen({ request })} />
      )}
      {open && <AddExtraCareSlide activeExtraCareRequest={open.request} onClose={() => setOpen(undefined)} />}
    </>
  )
}

function Packs() {
  const read = useVouchersQuery(packs, readOnReturn)
  const mayEdit = useUserAuthority().currentUserHasPermission(['store.voucher.update'])
  return (
    <PageSheet style={{ padding: 16 }}>
      <ListAnswer read={read}>
        {({ vouchers }) => (
          <LuEmptyStateView isEmpty={vouchers.length === 0}>
            <CardGrid role="list" columns={{ base: 1, lg: 2 }}>
              {vouchers.map(voucher => (
                <VoucherCard
                  key={voucher._id}
                  voucher={voucher}
                  onEdit={mayEdit ? () => openModal('VoucherEditModal', { voucher }) : undefined}
                />
              ))}
            </CardGrid>
          </LuEmptyStateView>
        )}
      </ListAnswer>
    </PageSheet>
  )
}
