import { UIText } from '@/ui/basics/UIText'

/** Says how many records a calendar can't show. `found` holds what it shows of each. */
export function LeftOut({ found }: { found: readonly (readonly unknown[])[] }) {
  const count = found.filter(items => items.length === 0).length
  if (count === 0) return null
  return (
    <UIText size={12} color="black60" style={{ paddingHorizontal: 16, paddingVertical: 8 }}>
      {`${count === 1 ? '1 entry' : `${count} entries`} can’t be shown, as the date or the time is missing.`}
    </UIText>
  )
}
