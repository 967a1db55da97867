import x from 'lucide/dist/esm/icons/x.mjs'
import { type ReactNode, useState } from 'react'
import { ScrollView, View } from 'react-native'
import { translate, type Words } from '@/core/texts/translate'
import { LuButton } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { LuCheckbox } from '@/ui/choices/LuCheckbox'
import { Popup } from '@/ui/menus/Popup'
import { themed } from '@/ui/theme/theme'
import { FunnelButton } from './FunnelButton'

export type FilterItem = {
  label: Words
  value: string
  /** Stands before the label, such as the badge of a room. */
  picture?: ReactNode
}

export type LuFilterPopoverProps = {
  title?: string
  filterItems: FilterItem[]
  initialValues?: string[]
  onClear: () => void
  /** Told of the values in the order in which they were ticked. */
  onApply: (values: string[]) => void
}

const useStyles = themed(theme => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: theme.space(4),
    paddingBottom: theme.space(2),
  },
  list: { maxHeight: 200 },
  items: { gap: theme.space(2), paddingHorizontal: theme.space(4), paddingVertical: theme.space(2) },
  item: { justifyContent: 'center', minHeight: 36 },
  footer: { flexDirection: 'row', justifyContent: 'space-between', padding: theme.space(4) },
}))

const none: string[] = []

/** The filter of a table's column. What was ticked stays so until the table goes. */
export function LuFilterPopover({ title, filterItems, initialValues = none, onClear, onApply }: LuFilterPopoverProps) {
  const styles = useStyles()
  const [ticked, setTicked] = useState(initialValues)
  const [applied, setApplied] = useState(initialValues)
  const [given, setGiven] = useState(initialValues)
  // Whoever draws this may build the same list anew each time; that changes nothing.
  if (given.join('\n') !== initialValues.join('\n')) {
    setGiven(initialValues)
    setTicked(initialValues)
    setApplied(initialValues)
  }
  const words = translate(title)
  const label = words.startsWith('Filter') ? words : `Filter ${words}`.trim()

  return (
    <Popup
      label={label}
      width={360}
      placement="bottom"
      arrow="white"
      trigger={trigger => (
        <FunnelButton
          {...trigger}
          aria-label={applied.length > 0 ? `${label}, ${applied.length} chosen` : label}
          isOn={applied.length > 0}
        />
      )}
    >
      {close => (
        <>
          <View style={styles.header}>
            <UIText text={title} weight="semiBold" />
            <LuTouchableOpacity aria-label="BTN_CLOSE" onPress={close}>
              <LuIcon name={x} size={20} color="black54" />
            </LuTouchableOpacity>
          </View>
          <ScrollView style={styles.list} contentContainerStyle={styles.items} showsVerticalScrollIndicator={false}>
            {filterItems.map(({ label, value, picture }) => (
              <View key={value} style={styles.item}>
                <LuCheckbox
                  testID={value}
                  isChecked={ticked.includes(value)}
                  onChange={isTicked =>
                    setTicked(isTicked ? [...ticked, value] : ticked.filter(other => other !== value))
                  }
                >
                  {picture && <View style={{ marginLeft: 8 }}>{picture}</View>}
                  <UIText text={label} style={{ marginLeft: 8, flexShrink: 1 }} />
                </LuCheckbox>
              </View>
            ))}
          </ScrollView>
          <View style={styles.footer}>
            <LuButton
              variant="outline"
              size="sm"
              onPress={() => {
                close()
                setTicked(none)
                setApplied(none)
                onClear()
              }}
            >
              BTN_CLEAR
            </LuButton>
            <LuButton
              size="sm"
              onPress={() => {
                close()
                setApplied(ticked)
                onApply(ticked)
              }}
            >
              BTN_APPLY
            </LuButton>
          </View>
        </>
      )}
    </Popup>
  )
}
