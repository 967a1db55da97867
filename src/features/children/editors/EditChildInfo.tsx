import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { useActiveMealSubscriptionQuery } from '@/core/api/meals'
import type { StudentBasicProfile } from '@/core/api/records'
import { MEAL_SUBSCRIPTION_OPTIONS } from '@/core/enums/meals'
import { nameValue } from '@/core/texts/nameValue'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { DateUtils } from '@/core/utils/DateUtils'
import { useMealMinDate } from '@/core/utils/useMealMinDate'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { UIText } from '@/ui/basics/UIText'
import { EditorForm } from '@/ui/forms/EditorForm'
import { type FormFieldItem, FormUtils } from '@/ui/forms/FormUtils'
import { LanguageAutocompleteInput } from '@/ui/forms/LanguageAutocompleteInput'
import { CardGrid } from '@/ui/layout/CardGrid'
import { LuHint } from '@/ui/notes/LuHint'
import { findFirstLeavingDay } from './firstLeavingDay'
import { SelectedLanguages } from './SelectedLanguages'

/** What is saved is the whole profile, with what the form has no field for. */
type EditChildInfoProps = Pick<
  ComponentProps<typeof EditorForm<StudentBasicProfile>>,
  'latest' | 'onSave' | 'refetch' | 'onSaved' | 'onCancel' | 'keptAs'
> & { childId: string; childProfile: StudentBasicProfile }

const { required } = CommonValidators

const genders = [
  { name: 'Boy', value: 'male' },
  { name: 'Girl', value: 'female' },
]

function listFields({ start_date }: StudentBasicProfile, isAdmin: boolean): FormFieldItem[] {
  return [
    { formName: 'first_name', label: 'LABEL_FIRST_NAME', validate: required },
    { formName: 'last_name', label: 'LABEL_LAST_NAME', validate: required },
    { formName: 'gender', label: 'LABEL_GENDER', type: 'select', items: genders, validate: required },
    { formName: 'dob', label: 'LABEL_DOB', type: 'date', disabled: true, validate: required },
    { formName: 'stage', label: 'LABEL_AGE_GROUP', disabled: true },
    {
      formName: 'school_leaving_date',
      label: 'LABEL_SCHOOL_LEAVING_DATE',
      type: 'date',
      disabled: !isAdmin,
      dateAllowPast: false,
      minDate: findFirstLeavingDay(start_date),
    },
    {
      formName: 'meal_subscription',
      label: 'LABEL_CATERED_LUNCH',
      type: 'select',
      items: MEAL_SUBSCRIPTION_OPTIONS,
    },
  ]
}

/** The form of a child's profile. */
export function EditChildInfo({ childId, childProfile, ...form }: EditChildInfoProps) {
  const isAdmin = useUserAuthority().isAdminTypeUser
  return (
    <EditorForm<StudentBasicProfile> {...form} initialValues={childProfile}>
      {({ form, values: { meal_subscription, languages = [] } }) => (
        <>
          <View>
            <CardGrid columns={{ base: 1, lg: 2 }}>
              {listFields(childProfile, isAdmin).map(FormUtils.renderField)}
            </CardGrid>
            <MealChangeHint childId={childId} saved={childProfile.meal_subscription} chosen={meal_subscription} />
          </View>
          <View style={{ gap: 12 }}>
            <UIText text="QUEST_LANGUAGE_USE" />
            <LanguageAutocompleteInput
              hiddenLanguages={languages}
              onSelect={language => form.change('languages', [...languages, language])}
            />
            <SelectedLanguages />
          </View>
        </>
      )}
    </EditorForm>
  )
}

type Diet = StudentBasicProfile['meal_subscription']

/** Tells who has ordered lunches for a child from when another diet counts. */
function MealChangeHint({ childId, saved, chosen }: { childId: string; saved: Diet; chosen: Diet }) {
  const { minDate } = useMealMinDate()
  const { currentData } = useActiveMealSubscriptionQuery({ childId })
  const eatsHere = currentData !== undefined && currentData.active_meal_subscription.length > 0
  const mealType = chosen !== saved && nameValue(chosen)
  return (
    <View aria-live="polite">
      {eatsHere && mealType && (
        <LuHint textKey="HINT_CHILDS_MEAL_CHANGE_EFFECT" params={{ mealType, date: DateUtils.formatDate(minDate) }} />
      )}
    </View>
  )
}
