import plus from 'lucide/dist/esm/icons/plus.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import { type ComponentRef, useRef, useState } from 'react'
import { Pressable, View } from 'react-native'
import { type HealthCategory, useDelelteHealthCategoriesMutation } from '@/core/api/children'
import { isDone } from '@/core/api/isRefused'
import { translate, written } from '@/core/texts/translate'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { RetryButton } from '@/ui/basics/RetryButton'
import { takeFocus } from '@/ui/basics/takeFocus'
import { UIText } from '@/ui/basics/UIText'
import { LuChipItem } from '@/ui/choices/LuChipItem'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { useHealthCategories } from '@/ui/people/useHealthCategories'
import { themed } from '@/ui/theme/theme'
import { CreateHealthCategory } from './CreateHealthCategory'
import { toggleCategory } from './healthRules'

type HealthChipCategoriesProps = {
  /** The names of the chosen categories, in the order of choosing; a field that was never set holds an empty text. */
  value: string[] | ''
  onChange: (names: string[]) => void
}

/** As many show before "Show all". */
const few = 3

const useStyles = themed(theme => ({
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: theme.space(2),
    paddingVertical: theme.space(1),
  },
  pill: { minHeight: 36 },
  mark: {
    position: 'absolute',
    top: -4,
    bottom: -4,
    right: 0,
    width: 34,
    alignItems: 'center',
    justifyContent: 'center',
  },
  toggle: { paddingHorizontal: theme.space(1) },
}))

/** Chooses what a health concern belongs to; a missing category can be added for the whole school. */
export function HealthChipCategories({ value, onChange }: HealthChipCategoriesProps) {
  const styles = useStyles()
  // The same chips stand in forms that anybody can fill in.
  const mayDelete = useUserAuthority().isAuthenticated === true
  const { categories, isUnread, isLoading, refetch } = useHealthCategories()
  const [deleteCategory] = useDelelteHealthCategoriesMutation()
  const [showsAll, setShowsAll] = useState(false)
  const [isCreating, setCreating] = useState(false)
  const { ask, confirmation } = useConfirmation()
  const addButton = useRef<ComponentRef<typeof View>>(null)
  const chosen = value || []

  const toggle = (category: HealthCategory) => onChange(toggleCategory(chosen, category, categories))

  function closeCreation() {
    setCreating(false)
    takeFocus(addButton.current)
  }

  const askToDelete = (category: HealthCategory) =>
    ask({
      title: 'category',
      about: written(category.display_name),
      consequence: 'The whole school loses it, not only this concern.',
      async write() {
        const outcome = await deleteCategory({ categoryId: category._id })
        if (isDone(outcome) && chosen.includes(category.name)) toggle(category)
        return outcome
      },
    })

  return (
    <View role="group" aria-label={translate('QUEST_CATEGORY_HEALTH_CONCERN')} style={{ gap: 8 }}>
      <View style={styles.chips}>
        {(showsAll ? categories : categories.slice(0, few)).map(category => (
          <CategoryChip
            key={category._id}
            label={category.display_name}
            isChosen={chosen.includes(category.name)}
            onPress={() => toggle(category)}
            onDelete={mayDelete ? () => askToDelete(category) : undefined}
          />
        ))}
        {categories.length > few && (
          <LuTouchableOpacity aria-expanded={showsAll} onPress={() => setShowsAll(!showsAll)} style={styles.toggle}>
            <UIText text={showsAll ? 'LABEL_SHOW_LESS' : 'LABEL_SHOW_ALL'} weight="semiBold" color="primary.700" />
          </LuTouchableOpacity>
        )}
        {isUnread && <RetryButton onPress={refetch} />}
        {!isLoading && !isUnread && (
          <LuChipItem
            bgColor="primary.700"
            textColor="white"
            leftIconName={plus}
            ref={addButton}
            testID="addHealthCategoryBtn"
            onSelectionChange={() => setCreating(true)}
            style={styles.pill}
          >
            LABEL_ADD_NEW
          </LuChipItem>
        )}
      </View>
      {isCreating && <CreateHealthCategory onClose={closeCreation} />}
      {confirmation}
    </View>
  )
}

type CategoryChipProps = { label: string; isChosen: boolean; onPress: () => void; onDelete?: () => void }

function CategoryChip({ label, isChosen, onPress, onDelete }: CategoryChipProps) {
  const styles = useStyles()
  return (
    <View>
      <LuChipItem
        selected={isChosen}
        onSelectionChange={onPress}
        testID="healthCategoryChip"
        rightIcon={onDelete && <View style={{ width: 16 }} />}
        style={styles.pill}
      >
        {label}
      </LuChipItem>
      {/* Lies over the chip's end, not in it: a press on the one is none on the other. */}
      {onDelete && (
        <Pressable
          role="button"
          aria-label={`${translate('BTN_DELETE')} ${label}`}
          onPress={onDelete}
          style={styles.mark}
        >
          <LuIcon name={x} size={14} color={isChosen ? 'white' : 'black60'} />
        </Pressable>
      )}
    </View>
  )
}
