import chevronDown from 'lucide/dist/esm/icons/chevron-down.mjs'
import chevronUp from 'lucide/dist/esm/icons/chevron-up.mjs'
import { type ReactNode, useState } from 'react'
import { Pressable, View } from 'react-native'
import { isLit } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { UIText } from '@/ui/basics/UIText'
import { Collapse } from '@/ui/layout/Collapse'
import { themed, useTheme } from '@/ui/theme/theme'

type ReviewAccordionProps = {
  /** The person's name, as it was written. */
  title: string
  description?: string
  iconName: IconShape
  children: ReactNode
}

const useStyles = themed(theme => ({
  summary: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(3),
    minHeight: 64,
    paddingHorizontal: theme.space(2),
    borderRadius: theme.radius.sm,
  },
  closed: { borderBottomWidth: 1, borderColor: theme.color('black12') },
  badge: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: theme.radius.full },
  words: { flex: 1 },
  details: { gap: theme.space(3), paddingTop: theme.space(2), paddingBottom: theme.space(4) },
}))

/** One person of the registration, whose details fold away. */
export function ReviewAccordion({ title, description, iconName, children }: ReviewAccordionProps) {
  const theme = useTheme()
  const styles = useStyles()
  const [isOpen, setOpen] = useState(false)
  return (
    <View>
      <View role="heading" aria-level={3}>
        <Pressable
          role="button"
          testID="reviewAccordion"
          aria-expanded={isOpen}
          onPress={() => setOpen(!isOpen)}
          style={state => [
            styles.summary,
            !isOpen && styles.closed,
            isLit(state) && { backgroundColor: theme.color('primary.50') },
          ]}
        >
          <View style={[styles.badge, { backgroundColor: theme.color(isOpen ? 'primary.700' : 'primary.50') }]}>
            <LuIcon name={iconName} color={isOpen ? 'white' : 'black60'} />
          </View>
          <View style={styles.words}>
            <UIText weight="semiBold">{title}</UIText>
            {!!description && (
              <UIText size={12} color="black60">
                {description}
              </UIText>
            )}
          </View>
          <LuIcon name={isOpen ? chevronUp : chevronDown} size={20} color="primary.500" />
        </Pressable>
      </View>
      <Collapse isOpen={isOpen}>
        <View style={styles.details}>{children}</View>
      </Collapse>
    </View>
  )
}
