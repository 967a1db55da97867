import check from 'lucide/dist/esm/icons/check.mjs'
import thumbtack from 'lucide/dist/esm/icons/pin.mjs'
import magnifier from 'lucide/dist/esm/icons/search.mjs'
import { useId, useState } from 'react'
import { ScrollView, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { knownRole } from '@/ui/basics/knownRole'
import { LuButton } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { CustomStatusBar } from '@/ui/layout/CustomStatusBar'
import { Overlay } from '@/ui/overlays/Overlay'
import { themed, useTheme } from '@/ui/theme/theme'
import type { LuAutocompleteInputProps } from './autocomplete'
import { ListNote } from './ListNote'
import { ResultItem } from './ResultItem'
import { TextLine } from './TextLine'
import { useDebouncedQueryState } from './useDebouncedQueryState'

const useStyles = themed(theme => ({
  panel: { flex: 1, alignSelf: 'stretch', backgroundColor: theme.color('white') },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 48,
    paddingLeft: theme.space(4),
    borderBottomWidth: 1,
    borderColor: theme.color('black12'),
  },
  done: { width: 48, height: 48, alignItems: 'center' },
  content: { flex: 1, padding: theme.space(4), gap: theme.space(2) },
  selections: {
    flexDirection: 'row',
    gap: theme.space(2),
    height: 200,
    padding: theme.space(2),
    borderWidth: 1,
    borderColor: theme.color('gray.200'),
    borderRadius: theme.radius.md,
  },
}))

/** On a phone the search fills the screen, and stays for more choices until it is closed. */
export function LuAutocompleteInputSm<Value>({
  query,
  onQueryChange,
  items,
  onSelectItem,
  placeholder,
  selectedValue,
  singleSelection,
  CustomTrigger,
  itemsHaveAvatars,
  showSelectionsBox,
  renderSelections,
  onClose,
  testID,
  note,
  source,
}: LuAutocompleteInputProps<Value>) {
  const theme = useTheme()
  const styles = useStyles()
  const listId = useId()
  const { bottom } = useSafeAreaInsets()
  const [isOpen, setOpen] = useState(false)
  const [text, setText] = useDebouncedQueryState(onQueryChange, query)
  const opener = { 'aria-haspopup': 'dialog', 'aria-expanded': isOpen, onPress: () => setOpen(true) } as const

  function close() {
    setOpen(false)
    onClose?.()
  }

  return (
    <>
      {CustomTrigger ? (
        CustomTrigger({ ref: null, ...opener })
      ) : singleSelection ? (
        <TextLine
          disabled
          {...opener}
          testID={testID}
          label={placeholder}
          value={selectedValue ? String(selectedValue) : ''}
        />
      ) : (
        <LuButton {...opener} testID={testID} variant="outline" endIconName={magnifier} style={{ marginBottom: 16 }}>
          {placeholder}
        </LuButton>
      )}
      <Overlay isOpen={isOpen} onClose={close} label={placeholder} at="bottom">
        <View style={[styles.panel, { paddingBottom: bottom }]}>
          <CustomStatusBar backgroundColor={theme.color('primary.500')} barStyle="light" />
          <View style={styles.title}>
            <UIText heading={2} size={16} weight="semiBold">
              {placeholder}
            </UIText>
            <LuTouchableOpacity aria-label="BTN_DONE" onPress={close} style={styles.done}>
              <LuIcon name={check} color="primary.500" />
            </LuTouchableOpacity>
          </View>
          <View style={styles.content}>
            <TextLine
              label="LABEL_SEARCH"
              value={text}
              onChange={setText}
              rightIcon={magnifier}
              aria-controls={listId}
              autofocus
            />
            <ScrollView keyboardShouldPersistTaps="handled">
              <View id={listId} role={knownRole('listbox')} aria-label={placeholder} style={{ gap: 4 }}>
                {items.map(item => (
                  <ResultItem
                    key={`${item.label} ${item.value}`}
                    item={item}
                    selectedValue={selectedValue}
                    hasAvatar={itemsHaveAvatars}
                    onSelectItem={onSelectItem}
                  />
                ))}
              </View>
              <ListNote text={note} />
            </ScrollView>
            {source && <UIText text={source} size={12} color="black60" align="right" />}
            {showSelectionsBox && (
              <View style={styles.selections}>
                <LuIcon name={thumbtack} color="black48" />
                <ScrollView keyboardShouldPersistTaps="handled">{renderSelections?.()}</ScrollView>
              </View>
            )}
          </View>
        </View>
      </Overlay>
    </>
  )
}
