import { useState } from 'react'
import { useForm, useFormState } from 'react-final-form'
import { View } from 'react-native'
import { type OfferedPlan, useLazyMyPlanQuery } from '@/core/api/carePlans'
import { isDenied, type RequestFailure } from '@/core/api/isRefused'
import type { LeadChild, LeadChildProfile } from '@/core/api/leads'
import { MEAL_SUBSCRIPTION_OPTIONS } from '@/core/enums/meals'
import { useAppDispatch, useAppSelector } from '@/core/store/createStore'
import { leadFormActions, leadFormSelectors } from '@/core/store/leadFormSlice'
import { failureText } from '@/core/store/mutationToastLogger'
import { FormValidators } from '@/core/utils/FormValidators'
import { PageTitle } from '@/shell/router/PageTitle'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useToday } from '@/ui/basics/useToday'
import { LuDatePicker } from '@/ui/dates/LuDatePicker'
import { LuDropdown } from '@/ui/fields/LuDropdown'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { AddressInputFields } from '@/ui/forms/AddressInputFields'
import { EditorForm } from '@/ui/forms/EditorForm'
import { FormSection } from '@/ui/forms/FormSection'
import { ChosenLanguages, LanguageAutocompleteInput } from '@/ui/forms/LanguageAutocompleteInput'
import { CardGrid } from '@/ui/layout/CardGrid'
import { UIInfoCard } from '@/ui/notes/UIInfoCard'
import { childForm } from '../draft/formNames'
import { FormColumn } from '../parts/FormPage'
import { CustodyField } from './CustodyField'
import { findChildIndex, firstStart, leftProfile, startingProfile } from './childProfile'
import { FormPageButtons } from './FormPageButtons'
import { GenderCards } from './GenderCards'
import { useChildPages } from './useChildPages'
import { withChild } from './withChild'

const { required } = FormValidators
const unchecked = 'Whether the school has a plan for these dates can’t be checked right now. Please try again.'

/** Who a child is and when it is to come, which decides the care plans that the school has for it. */
export default withChild(function AddChildScreen({ child }) {
  const router = useExtendedRouter()
  const pages = useChildPages()
  const parents = useAppSelector(leadFormSelectors.selectParents)
  const [askForPlan] = useLazyMyPlanQuery()
  const storeProfile = useStoreProfile(child)
  const [objection, setObjection] = useState<string>()
  /** Whoever comes back after giving up finds what is stored. */
  const [visit, setVisit] = useState(0)

  async function save(profile: LeadChildProfile) {
    const { dob, start_date } = profile
    setObjection(undefined)
    const { data: plan, error } = await askForPlan({ params: { dob, start_date } })
    if (plan) storeProfile(profile, plan)
    else setObjection(isDenied(error) ? failureText(error as RequestFailure) : unchecked)
    return { data: plan, error }
  }

  /** Nobody waits for the answer. */
  async function leave(entered?: LeadChildProfile) {
    router.push(pages.list)
    setVisit(visit + 1)
    if (!entered) return
    const profile = leftProfile(entered, child.basic_profile)
    const { dob, start_date } = profile
    if (!dob || !start_date) return
    const { data: plan } = await askForPlan({ params: { dob, start_date } })
    if (plan) storeProfile(profile, plan, child.basic_profile)
  }

  return (
    <FormColumn>
      <PageTitle>General Information</PageTitle>
      <EditorForm<LeadChildProfile>
        key={visit}
        keptAs={childForm(child)}
        initialValues={startingProfile(child.basic_profile, parents)}
        onSave={save}
        onSaved={() => router.push(pages.health)}
        buttons={<FormPageButtons<LeadChildProfile> onCancel={entered => void leave(entered)} />}
      >
        <ProfileFields />
        <View aria-live="polite">{objection && <UIInfoCard variant="warning" info={objection} />}</View>
      </EditorForm>
    </FormColumn>
  )
})

/** Stores the profile of a child for which the school has a plan. Care that was chosen from another plan goes. */
function useStoreProfile(child: LeadChild) {
  const dispatch = useAppDispatch()
  return (profile: LeadChildProfile, plan: OfferedPlan, before?: LeadChildProfile) =>
    dispatch((_, getState) => {
      // By now the child may stand elsewhere, or have gone.
      const children = leadFormSelectors.selectStudents(getState())
      const index = findChildIndex(child, children)
      const current = children[index]
      // What has been stored since somebody gave up is newer.
      if (!current || (before && current.basic_profile !== before)) return
      dispatch(leadFormActions.upsertStudentProfileAtIndex({ index, profile }))
      const { plan_id } = current.preferred_plans
      if (plan_id && plan_id !== plan._id)
        dispatch(leadFormActions.resetStudentPlan({ studentIndex: index, key: 'mornings' }))
    })
}

const address = {
  street: 'addresses.0.street',
  street_no: 'addresses.0.street_no',
  zip_code: 'addresses.0.zip_code',
  city: 'addresses.0.city',
  country: 'addresses.0.country',
}

function ProfileFields() {
  const today = useToday()
  const form = useForm<LeadChildProfile>()
  const { dob, languages } = useFormState<LeadChildProfile>({ subscription: { values: true } }).values
  return (
    <>
      <FormSection title="QUEST_CHILD_NAME" heading={1}>
        <CardGrid columns={{ base: 1, sm: 2 }}>
          <LuField name="first_name" validate={required}>
            {input => <LuInput {...input} label="LABEL_FIRST_NAME" testID="firstNameInput" />}
          </LuField>
          <LuField name="last_name" validate={required}>
            {input => <LuInput {...input} label="LABEL_LAST_NAME" testID="lastNameInput" />}
          </LuField>
        </CardGrid>
      </FormSection>
      <FormSection title="QUEST_LANGUAGE_USE">
        <LanguageAutocompleteInput
          hiddenLanguages={languages}
          onSelect={language => form.change('languages', [...languages, language])}
        />
        {languages.length > 0 && <ChosenLanguages />}
      </FormSection>
      <FormSection title="QUEST_SPECIFY_CHILD_DOB">
        <LuField name="dob" validate={required}>
          {input => <LuDatePicker {...input} allowPast label="LABEL_DATE_OF_BIRTH" testID="dobInput" />}
        </LuField>
      </FormSection>
      <FormSection title="QUEST_SPECIFY_CHILD_GENDER">
        <LuField<LeadChildProfile['gender']> name="gender" validate={required}>
          {input => <GenderCards {...input} />}
        </LuField>
      </FormSection>
      <FormSection title="QUEST_CHILD_ADDRESS">
        <AddressInputFields addressFieldNames={address} />
      </FormSection>
      <FormSection title="QUEST_SPECIFY_DESIRED_STARTING_DATE">
        <LuField name="start_date" validate={required}>
          {input => (
            <LuDatePicker
              {...input}
              label="LABEL_DATE"
              disabled={!dob}
              minDate={dob ? firstStart(dob, today) : undefined}
              testID="startDateInput"
            />
          )}
        </LuField>
      </FormSection>
      <FormSection title="QUEST_SPECIFY_MEAL_PROVISION">
        <LuField name="meal_subscription">
          {input => <LuDropdown {...input} label="LABEL_CATERED_LUNCH" items={MEAL_SUBSCRIPTION_OPTIONS} />}
        </LuField>
      </FormSection>
      <CustodyField />
    </>
  )
}
