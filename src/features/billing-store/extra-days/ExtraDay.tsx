import { useState } from 'react'
import type { ExtraCareRequest } from '@/core/api/extraCare'
import { CareTop } from '@/features/billing-store/parts/CareTop'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { UIText } from '@/ui/basics/UIText'
import { AddExtraDaySlide } from './AddExtraDaySlide'
import { ExtraDayRequestListing } from './ExtraDayRequestListing'

/** The extra days of all children, for the staff, who also add some and move them. */
export function ExtraDay() {
  const mayAdd = useUserAuthority().currentUserHasPermission(['store.extra_day.avail_extra_day'])
  const [open, setOpen] = useState<{ request?: ExtraCareRequest }>()
  return (
    <>
      <CareTop buttonText="BTN_AVAIL_EXTRA_DAY" onAvail={mayAdd ? () => setOpen({}) : undefined}>
        <UIText text="LABEL_EXTRA_DAY_DESCRIPTION" style={{ flexShrink: 1 }} />
      </CareTop>
      <ExtraDayRequestListing onEditExtraDayRequest={request => setOpen({ request })} />
      {open && <AddExtraDaySlide activeExtraCareRequest={open.request} onClose={() => setOpen(undefined)} />}
    </>
  )
}
