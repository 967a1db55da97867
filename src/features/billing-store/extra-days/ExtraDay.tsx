import store from 'lucide/dist/esm/icons/store.mjs'
import { useState } from 'react'
import { View } from 'react-native'
import type { ExtraCareRequest } from '@/core/api/extraCare'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'
import { AddExtraDaySlide } from './AddExtraDaySlide'
import { ExtraDayRequestListing } from './ExtraDayRequestListing'

const useStyles = themed(theme => ({
  top: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.space(3),
    minHeight: 48,
  },
  words: { flexShrink: 1 },
}))

/** The extra days of all children, for the staff, who also add some and move them. */
export function ExtraDay() {
  const styles = useStyles()
  const mayAdd = useUserAuthority().currentUserHasPermission(['store.extra_day.avail_extra_day'])
  const [open, setOpen] = useState<{ request?: ExtraCareRequest }>()
  return (
    <>
      <View style={styles.top}>
        <UIText text="LABEL_EXTRA_DAY_DESCRIPTION" style={styles.words} />
        {mayAdd && (
          <LuButton variant="outline" LeftIconName={store} testID="availExtraCareBtn" onPress={() => setOpen({})}>
            BTN_AVAIL_EXTRA_DAY
          </LuButton>
        )}
      </View>
      <ExtraDayRequestListing onEditExtraDayRequest={request => setOpen({ request })} />
      {open && <AddExtraDaySlide activeExtraCareRequest={open.request} onClose={() => setOpen(undefined)} />}
    </>
  )
}
