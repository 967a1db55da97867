import cross from 'lucide/dist/esm/icons/x.mjs'
import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { translate, written } from '@/core/texts/translate'
import { takeFocus } from '@/ui/basics/takeFocus'
import { LuChipItem } from '@/ui/choices/LuChipItem'
import { themed } from '@/ui/theme/theme'

type ChosenChipsProps = {
  items: readonly { id: string; name: string; picture?: ReactNode }[]
  onRemove: (id: string) => void
}

const useStyles = themed(theme => ({
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: theme.space(3), rowGap: theme.space(2) },
}))

/** What has been picked from a list or a search; a press takes it out again. */
export function ChosenChips({ items, onRemove }: ChosenChipsProps) {
  const styles = useStyles()
  /** Where those go on who have removed a chip by keyboard. */
  const [next, setNext] = useState<number>()
  return (
    <View style={styles.chips}>
      {items.map(({ id, name, picture }, i) => (
        <LuChipItem
          key={id}
          ref={i === next ? takeFocus : undefined}
          testID={id}
          aria-label={`${translate('LABEL_REMOVE')} ${name}`}
          variant="outline"
          leftChipProfile={picture}
          rightIconName={cross}
          iconDisabled
          iconColor="black60"
          onSelectionChange={() => {
            setNext(Math.min(i, items.length - 2))
            onRemove(id)
          }}
        >
          {written(name)}
        </LuChipItem>
      ))}
    </View>
  )
}
