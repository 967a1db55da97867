import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import moveLeft from 'lucide/dist/esm/icons/move-left.mjs'
import { Field } from 'react-final-form'
import { View, type ViewStyle } from 'react-native'
import { translate } from '@/core/texts/translate'
import { RetryButton } from '@/ui/basics/RetryButton'
import { LuCheckbox } from '@/ui/choices/LuCheckbox'
import { LuGroupRadio, type RadioOption } from '@/ui/choices/LuGroupRadio'
import { FormsContext } from '@/ui/entries/entries'
import { EditorForm } from '@/ui/forms/EditorForm'
import { LuAccordion } from '@/ui/layout/LuAccordion'
import { LuSlider } from '@/ui/overlays/LuSlider'
import { HeaderMark, OverlayHeader } from '@/ui/overlays/OverlayHeader'
import { useResponsiveValue, useSmMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'

type FilterValue = string | number
type FilterItem = {
  /** The name under which the choice is held and handed back. */
  key: string
  /** A key of the texts. */
  label: string
  /** "multiple" holds a list of values, everything else one value or none. */
  type?: string
  options: RadioOption<FilterValue>[]
  /** Asks for the options again, when they couldn't be read. */
  retry?: () => unknown
}
type FilterValues = Record<string, unknown>

type LuFiltersSlideProps = {
  isOpen: boolean
  onClose: () => void
  title: string
  items: FilterItem[]
  /** What applies now. Keys that belong to no item are handed back as they came. */
  initialFilterValues?: FilterValues
  onApplyFilters: (values: FilterValues) => unknown
}

const useStyles = themed(theme => ({
  options: { gap: theme.space(2), paddingLeft: theme.space(4) },
}))

/** The filters of a list. Nothing is filtered before Apply or Reset. */
export function LuFiltersSlide({
  isOpen,
  onClose,
  title,
  items,
  initialFilterValues,
  onApplyFilters,
}: LuFiltersSlideProps) {
  const styles = useStyles()
  const isSmall = useSmMediaQuery()
  const width = useResponsiveValue<ViewStyle['width']>({ base: '100%', sm: 400 })
  const cleared = () => Object.fromEntries(items.map(({ key, type }) => [key, type === 'multiple' ? [] : undefined]))

  function apply(values: FilterValues) {
    onApplyFilters(values)
    return {}
  }

  return (
    <LuSlider isOpen={isOpen} onClose={onClose} label={title} style={{ width }}>
      <OverlayHeader
        title={title}
        tone={isSmall ? 'tenant' : 'plain'}
        start={isSmall && <HeaderMark icon={moveLeft} color="white" onPress={onClose} />}
        onClose={isSmall ? undefined : onClose}
        closeTestID="filterClose"
      />
      {/* A choice that wasn’t applied is no work that anybody would miss. */}
      <FormsContext value={undefined}>
        <EditorForm<FilterValues>
          at="panel"
          initialValues={initialFilterValues}
          submitText="BTN_APPLY"
          onSave={apply}
          onSaved={onClose}
          cancelText="BTN_RESET"
          onCancel={() => {
            apply({ ...initialFilterValues, ...cleared() })
            onClose()
          }}
          style={{ gap: 0, padding: 0 }}
        >
          {items.map(item => (
            <LuAccordion
              key={item.key}
              title={item.label}
              initiallyOpen
              iconName={calendar}
              borderWidth={0}
              pxSummary={16}
              pySummary={16}
              fontSize={16}
            >
              <View style={styles.options}>
                {item.retry ? (
                  <RetryButton onPress={item.retry} />
                ) : item.type === 'multiple' ? (
                  <ManyOf item={item} />
                ) : (
                  <OneOf item={item} />
                )}
              </View>
            </LuAccordion>
          ))}
        </EditorForm>
      </FormsContext>
    </LuSlider>
  )
}

const ManyOf = ({ item: { key, label, options } }: { item: FilterItem }) => (
  <Field<FilterValue[]> name={key}>
    {({ input }) => {
      const chosen = input.value || []
      return (
        <View role="group" aria-label={translate(label)} style={{ gap: 24, paddingVertical: 12 }}>
          {options.map(({ label, value }) => (
            <LuCheckbox
              key={value}
              testID={String(value)}
              isChecked={chosen.includes(value)}
              onChange={isChecked =>
                input.onChange(isChecked ? [...chosen, value] : chosen.filter(other => other !== value))
              }
            >
              {label}
            </LuCheckbox>
          ))}
        </View>
      )
    }}
  </Field>
)

const OneOf = ({ item: { key, label, options } }: { item: FilterItem }) => (
  <Field<FilterValue> name={key}>
    {({ input }) => (
      <LuGroupRadio
        aria-label={label}
        direction="column"
        options={options}
        value={input.value}
        onChange={input.onChange}
      />
    )}
  </Field>
)
