import info from 'lucide/dist/esm/icons/info.mjs'
import type { Bill } from '@/core/api/bills'
import { money } from '@/core/utils/money'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { LuCostPopover } from '@/ui/costs/LuCostPopover'

/** Stands beside the amount of a bill and opens what it is made of, if the bill tells that. */
export function BillCharges({ bill }: { bill: Bill }) {
  const { charges, residual_break_down, amount, actor } = bill
  if (!charges?.length && !residual_break_down?.old?.length) return null
  return (
    <LuCostPopover
      header="charges"
      billCharges={charges}
      residualBreakdown={residual_break_down}
      totalCost={Number(amount) || 0}
      trigger={trigger => (
        <LuTouchableOpacity
          {...trigger}
          aria-label={`Charges of ${money(amount, 'CHF 475')} for ${actor?.name ?? '-'}`}
        >
          <LuIcon name={info} size={20} color="primary.500" />
        </LuTouchableOpacity>
      )}
    />
  )
}
