import type { ComponentType, ReactNode } from 'react'
import { Pressable, View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { isLit } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { LuGroupRadio } from '@/ui/choices/LuGroupRadio'
import type { FormWrite } from '@/ui/entries/formSession'
import { LuField } from '@/ui/fields/LuField'
import { EditorForm } from '@/ui/forms/EditorForm'
import { LuActionSheet } from '@/ui/overlays/LuActionSheet'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'

export type MealSheetProps = {
  isOpen: boolean
  /** Called when the school has done what was asked for, and by every way out. */
  onClose: () => void
}

type SheetFormProps<Values extends object> = MealSheetProps &
  Pick<FormWrite<Values>, 'onSave' | 'onSaved'> & {
    title: string
    hint: string
    submitText: string
    /** For what takes lunches away. */
    isWarning?: boolean
    /** What opens over the sheet. */
    over?: ReactNode
    children: ReactNode
  }

/** The sheet in which a parent orders or cancels lunches: its button waits for a choice. */
export function MealSheet<Values extends object>({
  isOpen,
  onClose,
  title,
  hint,
  submitText,
  isWarning = false,
  over,
  children,
  onSaved = onClose,
  ...write
}: SheetFormProps<Values>) {
  return (
    <LuActionSheet isOpen={isOpen} onClose={onClose} label={title}>
      <EditorForm<Values>
        {...write}
        at="panel"
        waitsForValid
        submitText={submitText}
        colorScheme={isWarning ? 'error' : 'primary'}
        testID="confirmBtn"
        onSaved={onSaved}
        onCancel={onClose}
      >
        <View style={{ gap: 4 }}>
          <UIText
            text={title}
            heading={2}
            size={18}
            weight="semiBold"
            color={isWarning ? 'error.700' : 'primary.700'}
          />
          <UIText text={hint} size={12} color="black60" />
        </View>
        {children}
      </EditorForm>
      {over}
    </LuActionSheet>
  )
}

export type MealChoice<Value extends string> = {
  value: Value
  label: string
  hint: string
  Drawing: ComponentType
}

const useStyles = themed(theme => ({
  choices: { gap: theme.space(3) },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(3),
    width: '100%',
    padding: theme.space(4),
    borderWidth: 1,
    borderRadius: theme.radius.md,
    borderColor: theme.color('primary.500'),
  },
  words: { flex: 1, gap: 2 },
}))

const ground = (isLit: boolean | undefined): ColorToken => (isLit ? 'primary.50' : 'white')

/** The field `choice` of the sheet around it: a card with a drawing for each option. */
export function MealChoices<Value extends string>({ label, options }: { label: string; options: MealChoice<Value>[] }) {
  const theme = useTheme()
  const styles = useStyles()
  return (
    <LuField<Value> name="choice" validate={value => (value ? undefined : 'ERROR_REQUIRED')}>
      {({ value, onChange }) => (
        <LuGroupRadio
          aria-label={label}
          options={options}
          value={value}
          onChange={onChange}
          style={styles.choices}
          renderItem={({ radio, children, option }) => {
            const { label, hint, Drawing } = options.find(({ value }) => value === option.value)!
            return (
              <Pressable
                {...radio}
                aria-label={`${translate(label)}. ${translate(hint)}`}
                style={state => [styles.choice, { backgroundColor: theme.color(ground(isLit(state))) }]}
              >
                <Drawing />
                <View style={styles.words}>
                  <UIText text={label} weight="semiBold" />
                  <UIText text={hint} size={12} color="black60" numberOfLines={3} />
                </View>
                {children}
              </Pressable>
            )
          }}
        />
      )}
    </LuField>
  )
}
