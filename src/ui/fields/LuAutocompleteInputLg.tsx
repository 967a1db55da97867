import magnifier from 'lucide/dist/esm/icons/search.mjs'
import { useId } from 'react'
import { ScrollView, View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { knownRole } from '@/ui/basics/knownRole'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { MenuItem } from '@/ui/menus/Menu'
import { Popup, useClosePopup } from '@/ui/menus/Popup'
import { LuAvatar } from '@/ui/people/LuAvatar'
import { type AutocompleteItem, firstMatches, type LuAutocompleteInputProps } from './autocomplete'
import { ListNote } from './ListNote'
import { SearchEntry } from './LuSearchInput'
import { useDebouncedQueryState } from './useDebouncedQueryState'

/** On a wide screen the search opens beside its button, and ends with a choice. */
export function LuAutocompleteInputLg<Value>({
  query,
  onQueryChange,
  items,
  onSelectItem,
  placeholder,
  CustomTrigger,
  placement,
  itemsHaveAvatars = items.some(item => item.imageUrl),
  onClose,
  note,
  source,
}: LuAutocompleteInputProps<Value>) {
  const [text, setText] = useDebouncedQueryState(onQueryChange, query)
  return (
    <Popup
      label={placeholder}
      placement={placement}
      onClose={onClose}
      width={CustomTrigger ? undefined : 'trigger'}
      // Names have to fit, however short the words on the button are.
      style={{ minWidth: 320 }}
      trigger={
        CustomTrigger ??
        (opener => (
          <LuButton
            {...opener}
            testID="autocompleteInput"
            variant="outline"
            LeftIconName={magnifier}
            style={{ alignSelf: 'flex-start' }}
          >
            {placeholder}
          </LuButton>
        ))
      }
    >
      <Search
        name={translate(placeholder)}
        text={text}
        onChangeText={setText}
        items={items}
        hasAvatars={itemsHaveAvatars}
        note={note}
        source={source}
        onSelect={item => {
          onSelectItem(item.value, item)
          setText('')
        }}
      />
    </Popup>
  )
}

type SearchProps<Value> = {
  name: string
  text: string
  onChangeText: (text: string) => void
  items: AutocompleteItem<Value>[]
  hasAvatars: boolean
  note?: string
  source?: string
  onSelect: (item: AutocompleteItem<Value>) => void
}

function Search<Value>({ name, text, onChangeText, items, hasAvatars, note, source, onSelect }: SearchProps<Value>) {
  const listId = useId()
  const close = useClosePopup()

  function selectFirst() {
    // The items may still be those of an earlier text.
    const [first] = text ? firstMatches(items, text) : []
    if (!first) return
    close()
    onSelect(first)
  }

  return (
    <View style={{ padding: 8, gap: 8 }}>
      <SearchEntry
        testID="searchInputQuery"
        placeholder="LABEL_ENTER_YOUR_SEARCH_QUERY"
        value={text}
        onChangeText={onChangeText}
        onSubmitEditing={selectFirst}
        aria-controls={listId}
        autoFocus
        autoCorrect={false}
        spellCheck={false}
      />
      {/* Keeps its height, so that nothing moves while one types. */}
      <ScrollView keyboardShouldPersistTaps="handled" style={{ height: 200 }}>
        <View id={listId} role={knownRole('listbox')} aria-label={name}>
          {items.map(item => {
            const label = translate(item.label)
            return (
              <MenuItem
                key={`${label} ${item.value}`}
                role="option"
                onPress={() => onSelect(item)}
                style={{ paddingHorizontal: 12 }}
              >
                {hasAvatars && <LuAvatar aria-hidden size="sm" source={item.imageUrl} name={label} />}
                <UIText style={{ flexShrink: 1 }}>{label}</UIText>
              </MenuItem>
            )
          })}
        </View>
        <ListNote text={note} />
      </ScrollView>
      {source && <UIText text={source} size={12} color="black60" align="right" />}
    </View>
  )
}
