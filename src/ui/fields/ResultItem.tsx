import check from 'lucide/dist/esm/icons/check.mjs'
import magnifier from 'lucide/dist/esm/icons/search.mjs'
import { Pressable } from 'react-native'
import { isLit } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { LuAvatar } from '@/ui/people/LuAvatar'
import { useTheme } from '@/ui/theme/theme'
import type { AutocompleteItem } from './autocomplete'

type ResultItemProps<Value> = {
  item: AutocompleteItem<Value>
  selectedValue?: Value | null
  hasAvatar?: boolean
  onSelectItem: (value: Value, item: AutocompleteItem<Value>) => void
}

/** One of the found entries on a phone. Those that share the chosen value light up together. */
export function ResultItem<Value>({ item, selectedValue, hasAvatar, onSelectItem }: ResultItemProps<Value>) {
  const theme = useTheme()
  const isSelected = item.value === selectedValue
  return (
    <Pressable
      role="option"
      aria-selected={isSelected}
      onPress={() => onSelectItem(item.value, item)}
      style={state => ({
        flexDirection: 'row',
        alignItems: 'center',
        gap: theme.space(3),
        minHeight: 48,
        paddingHorizontal: theme.space(3),
        paddingVertical: theme.space(2),
        borderRadius: theme.radius.md,
        backgroundColor: isSelected ? theme.color('primary.700') : isLit(state) ? theme.color('gray.100') : undefined,
      })}
    >
      {hasAvatar ? (
        <LuAvatar aria-hidden size="sm" source={item.imageUrl} name={item.label} />
      ) : (
        <LuIcon name={isSelected ? check : magnifier} color={isSelected ? 'white' : 'black38'} />
      )}
      <UIText color={isSelected ? 'white' : 'black87'} style={{ flexShrink: 1 }}>
        {item.label}
      </UIText>
    </Pressable>
  )
}
