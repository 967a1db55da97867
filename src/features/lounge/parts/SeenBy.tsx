import eye from 'lucide/dist/esm/icons/eye.mjs'
import { View } from 'react-native'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'
import { audienceOf, type Place } from './audience'

type SeenByProps = {
  place: Place
  /** How many people have been chosen. */
  chosen: number
  /** What goes before it. */
  about?: string
}

const useStyles = themed(theme => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2) },
  words: { flexShrink: 1 },
}))

/** Tells who sees what lies in a place, before anything is put there. */
export function SeenBy({ place, chosen, about }: SeenByProps) {
  const styles = useStyles()
  const audience = audienceOf(place, chosen)
  if (!audience) return null
  return (
    <View role="status" style={styles.line}>
      <LuIcon name={eye} size={18} color="primary.700" />
      <UIText style={styles.words}>{`${about ? `${about} ` : ''}Seen by ${audience}.`}</UIText>
    </View>
  )
}
