/*
 * Lays out the fields of a camp and ties them to the form around it, which holds the values and
 * does the saving. Most fields are bound by name through `LuField`; the banner is written into the
 * form by hand. The days go through `CampDays`, which shows the days still ahead but reports its
 * changes against the full list. The component needs a React Final Form form above it with the
 * shape of `CampValues`.
 */
import { useForm, useFormState } from 'react-final-form'
import { View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { DateUtils } from '@/core/utils/DateUtils'
import { StringUtils } from '@/core/utils/StringUtils'
import { UIText } from '@/ui/basics/UIText'
import { useToday } from '@/ui/basics/useToday'
import { YesNoRadio } from '@/ui/choices/YesNoRadio'
import { LuDatePicker } from '@/ui/dates/LuDatePicker'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { LuTextArea } from '@/ui/fields/LuTextArea'
import { AttachmentList } from '@/ui/files/AttachmentList'
import { BannerField } from '@/ui/files/BannerField'
import { FormSection } from '@/ui/forms/FormSection'
import { ShortNote } from '@/ui/notes/ShortNote'
import { ChosenChips } from '@/ui/people/ChosenChips'
import { ClassTypesChipGroup } from './ClassTypesChipGroup'
import { type CampValues, daysAhead, replaceDays } from './campForm'

const { compose, number, required } = CommonValidators

/**
 * Cost and seats share a row as long as each can have 200 of width. On a narrower screen they
 * wrap, and each grows to fill its own line.
 */
const half = { flexGrow: 1, flexBasis: 200 }

/** What a camp is, when it takes place, whom it is for and what it costs; fields of the form around it. */
export function AddCampDetailsForm() {
  // Throws when no form is around it. It is needed for the banner, which has no `LuField` and is
  // stored with `form.change`.
  const form = useForm<CampValues>()
  // Subscribing to the values alone draws this component again when a value changes, but not when
  // merely the focus or the touched state does. The banner preview depends on it.
  const { values } = useFormState<CampValues>({ subscription: { values: true } })
  // Used twice: as the visible caption and as the name of the text area for screen readers, since
  // the caption is a separate text that is not tied to the field.
  const description = StringUtils.capitalizeFirstLetter(translate('LABEL_DESCRIPTION'))
  return (
    <>
      <FormSection title="LABEL_BASIC_INFORMATION">
        <LuField name="name" validate={required}>
          {input => <LuInput {...input} label="LABEL_CAMP_OR_ACTIVITY_NAME" testID="campNameField" />}
        </LuField>
        <UIText size={12} color="black60">
          {description}
        </UIText>
        <LuField name="description" validate={required}>
          {input => <LuTextArea {...input} aria-label={description} testID="eventDescription" />}
        </LuField>
      </FormSection>
      <FormSection title="LABEL_UPLOAD_CAMP_BANNER">
        <BannerField value={values.banner} onChange={banner => form.change('banner', banner)} />
      </FormSection>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 16 }}>
        <LuField name="cost" validate={compose(required, number)} style={half}>
          {input => (
            <>
              <LuInput
                {...input}
                type="number"
                label="LABEL_COST"
                showActionHint
                actionHintLabel="LABEL_CHF"
                testID="campCostField"
              />
              <UIText size={12} color="black60">
                Whole francs, without cents.
              </UIText>
            </>
          )}
        </LuField>
        <LuField name="slots" validate={compose(required, number)} style={half}>
          {input => (
            <LuInput {...input} type="number" label="LABEL_SEAT_AVAILABILITY" testID="campSeatAvailabilityField" />
          )}
        </LuField>
      </View>
      <FormSection title="LABEL_SCHEDULE">
        <LuField<string[]> name="dates" validate={required}>
          {input => <CampDays {...input} />}
        </LuField>
      </FormSection>
      <FormSection title="LABEL_SPECIFY_GROUPS">
        <LuField<string[]> name="group_ids" validate={required}>
          {input => <ClassTypesChipGroup {...input} />}
        </LuField>
      </FormSection>
      <AttachmentList />
      <FormSection title="LABEL_MEAL_OPTIONS">
        <UIText text="QUEST_INCLUDE_MEAL_CAMP" />
        <LuField<boolean> name="including_meal">
          {({ value, onChange }) => (
            <YesNoRadio aria-label="QUEST_INCLUDE_MEAL_CAMP" value={value} onChange={onChange} />
          )}
        </LuField>
        <ShortNote emoji="☝️" description="HINT_PARENTS_CHARGED_10CHF_MEAL" />
      </FormSection>
    </>
  )
}

type CampDaysProps = {
  /** A form hands in an empty text before the first choice. */
  value: string[] | ''
  /**
   * Takes the complete list that the form is to hold, not just the days on show.
   */
  onChange: (dates: string[]) => void
  onFocus: () => void
  onBlur: () => void
}

/** The days of a camp, as far as they are still ahead. */
function CampDays({ value, onChange, ...field }: CampDaysProps) {
  // The full list of the form, past days included. An empty text becomes an empty list here, so
  // that the code below can filter it.
  const dates = value || []
  const today = useToday()
  // Just what is on show; the form keeps `dates`. That is why removing a chip filters `dates` and
  // not `shown`, as otherwise the days left out here would be lost from the camp. The picker's
  // choice is merged by `replaceDays` for the same reason. `sort()` compares the days as text.
  const shown = daysAhead(dates, today).sort()
  return (
    <View style={{ gap: 12 }}>
      <LuDatePicker
        {...field}
        multi
        label="LABEL_CAMP_DATES"
        testID="campDatesPicker"
        value={shown}
        onChange={picked => onChange(replaceDays(dates, picked, today))}
      />
      <ChosenChips
        items={shown.map(day => ({ id: day, name: DateUtils.formatDate(day) }))}
        onRemove={day => onChange(dates.filter(other => other !== day))}
      />
    </View>
  )
}
