import plus from 'lucide/dist/esm/icons/plus.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import { useLayoutEffect, useState } from 'react'
import { useField, useForm } from 'react-final-form'
import { View } from 'react-native'
import { useAgeGroupStagesQuery } from '@/core/api/children'
import type { StudentStage } from '@/core/enums/students'
import { nameValue } from '@/core/texts/nameValue'
import { translate, written } from '@/core/texts/translate'
import { FormValidators } from '@/core/utils/FormValidators'
import { LuButton } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { RetryButton } from '@/ui/basics/RetryButton'
import { takeFocus } from '@/ui/basics/takeFocus'
import { UIText } from '@/ui/basics/UIText'
import { LuGroupRadio } from '@/ui/choices/LuGroupRadio'
import { useKeptField } from '@/ui/entries/useKeptField'
import { LuValidationField } from '@/ui/fields/LuValidationField'
import { themed } from '@/ui/theme/theme'
import type { TourForm } from './tourForm'

const useStyles = themed(theme => ({
  children: { gap: theme.space(2) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  // As high as the usual choices, which come a little later.
  ages: { minHeight: 88, justifyContent: 'center' },
  add: { alignSelf: 'flex-start' },
}))

/** How old the children of a family are, who may also come before there are any. Kept in the `stages` of its form. */
export function ChildrenAges() {
  const styles = useStyles()
  useKeptField('stages')
  const { value: stages, onChange } = useField<TourForm['stages']>('stages').input
  /** Where those go on who have removed a child by keyboard. */
  const [next, setNext] = useState<number>()

  function remove(index: number) {
    onChange(stages.filter((_, i) => i !== index))
    setNext(Math.min(index, stages.length - 2))
  }

  return (
    <View style={styles.children}>
      {stages.map((_, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the place is all that tells them apart.
        <View key={i}>
          <View style={styles.head}>
            <UIText weight="semiBold">{`Child ${i + 1}`}</UIText>
            <LuTouchableOpacity
              ref={i === next ? takeFocus : undefined}
              aria-label={`${translate('LABEL_REMOVE')} Child ${i + 1}`}
              onPress={() => remove(i)}
            >
              <LuIcon name={x} size={20} color="error.500" />
            </LuTouchableOpacity>
          </View>
          <ChildAge index={i} />
        </View>
      ))}
      <LuButton
        ref={next === -1 ? takeFocus : undefined}
        variant="outline"
        size="sm"
        LeftIconName={plus}
        onPress={() => {
          setNext(undefined)
          onChange([...stages, ''])
        }}
        style={styles.add}
      >
        Add another child
      </LuButton>
    </View>
  )
}

function ChildAge({ index }: { index: number }) {
  const styles = useStyles()
  const { data, isError, refetch } = useAgeGroupStagesQuery()
  const form = useForm()
  const name = `stages[${index}]`
  // The form remembers what lies in a `LuField`, and would bring a child back that was removed. Without any field it
  // would begin this one anew, also for whoever returns to the page.
  useLayoutEffect(() => form.registerField(name, () => {}, {}, { silent: true }), [form, name])
  const { input, meta } = useField<StudentStage>(name, { validate: FormValidators.required })
  return (
    <LuValidationField fieldMeta={meta}>
      <View style={styles.ages}>
        {data && (
          <LuGroupRadio
            aria-label={`Child ${index + 1}`}
            value={input.value}
            onChange={input.onChange}
            options={data.stages.map(({ name, display_from, display_to }) => ({
              label: written(`${nameValue(name)} (${display_from} to ${display_to})`),
              value: name,
              testID: name,
            }))}
          />
        )}
        {isError && !data && <RetryButton onPress={refetch} />}
      </View>
    </LuValidationField>
  )
}
