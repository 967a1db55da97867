import clock from 'lucide/dist/esm/icons/clock-3.mjs'
import globe from 'lucide/dist/esm/icons/globe.mjs'
import pin from 'lucide/dist/esm/icons/map-pin.mjs'
import note from 'lucide/dist/esm/icons/sticky-note.mjs'
import { View } from 'react-native'
import { useSchoolConfigQuery } from '@/core/api/tenant'
import { tenantConfig } from '@/core/config/tenantConfig'
import { AddressUtils } from '@/core/utils/AddressUtils'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { useXlMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  panel: {
    gap: theme.space(4),
    padding: theme.space(6),
    borderRadius: theme.radius.lg,
    backgroundColor: theme.color('turquoiseBlue'),
  },
  beside: { width: 388 },
  line: { flexDirection: 'row', gap: theme.space(3) },
  text: { flex: 1 },
}))

/** What a family should know of a visit before it chooses an hour. */
export function PrivateTour() {
  const styles = useStyles()
  const isBeside = useXlMediaQuery()
  const { data: school, isLoading } = useSchoolConfigQuery()
  const address = school?.addresses[0] ?? (isLoading ? undefined : tenantConfig.address)
  const lines = [
    { icon: clock, text: '1 hr' },
    // Whoever visits the school knows its country.
    { icon: pin, text: address ? AddressUtils.format({ ...address, country: undefined }) : ' ' },
    { icon: globe, text: '(UTC +1:00) - Europe/Zurich' },
    {
      icon: note,
      text: 'Initial tours are adult only, a second meeting can be arranged with your little one afterwards',
    },
  ]
  return (
    <View style={[styles.panel, isBeside && styles.beside]}>
      <UIText text="LABEL_PRIVATE_TOUR" heading={1} size={24} weight="semiBold" />
      {lines.map(({ icon, text }, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the lines stay where they are, and the address comes later.
        <View key={i} style={styles.line}>
          <LuIcon name={icon} size={20} color="primary.700" />
          <UIText style={styles.text}>{text}</UIText>
        </View>
      ))}
    </View>
  )
}
