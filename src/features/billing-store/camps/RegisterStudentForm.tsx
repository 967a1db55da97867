import { skipToken } from '@reduxjs/toolkit/query'
import { useFormState } from 'react-final-form'
import { View } from 'react-native'
import type { Camp } from '@/core/api/camps'
import { useStudentQuery } from '@/core/api/children'
import { MEAL_SUBSCRIPTION_OPTIONS } from '@/core/enums/meals'
import { CampStatus } from '@/core/enums/store'
import { translate, written } from '@/core/texts/translate'
import { CampUtils } from '@/core/utils/CampUtils'
import { FormValidators } from '@/core/utils/FormValidators'
import { money } from '@/core/utils/money'
import { UIText } from '@/ui/basics/UIText'
import { LuCheckbox } from '@/ui/choices/LuCheckbox'
import { CostLine, TotalCost } from '@/ui/costs/CostLine'
import { LuDropdown } from '@/ui/fields/LuDropdown'
import { LuField } from '@/ui/fields/LuField'
import { FormSection } from '@/ui/forms/FormSection'
import { InfoCardRow } from '@/ui/notes/InfoCardRow'
import { UIRichText } from '@/ui/notes/UIRichText'
import { WarningStrip } from '@/ui/notes/WarningStrip'
import { UIProfileCard } from '@/ui/people/UIProfileCard'
import { CampSlotAvailabilityMessage } from './CampDetails'
import { campCosts } from './campRules'
import { MealPriceHint } from './MealPriceHint'
import { answersTo, questionsOf, type RegisterType, type RegistrationValues } from './registration'
import { StudentInformation } from './StudentInformation'

const { required } = FormValidators

type RegisterStudentFormProps = {
  registerType: RegisterType
  camps: Camp[]
  /** The chosen one. */
  camp?: Camp
  /** Whether the school knows the guest's parent already, as these values say it. */
  isKnown: (values: RegistrationValues) => boolean
}

/** For which camp, which child, and what that costs its family; fields of the form around it. */
export function RegisterStudentForm({ registerType, camps, camp, isKnown }: RegisterStudentFormProps) {
  const { isLate, hasMeal } = questionsOf(camp)
  return (
    <>
      <ClosedNotice camp={camp} />
      <FormSection title="LABEL_CHOOSE_CAMP">
        <LuField name="campId" validate={required}>
          {input => (
            <LuDropdown
              {...input}
              label="LABEL_CAMP"
              testID="selectCamp"
              items={camps.map(({ ref_id, name }) => ({ value: ref_id, name: written(name) }))}
            />
          )}
        </LuField>
      </FormSection>
      <StudentInformation registerType={registerType} isKnown={isKnown} />
      {isLate && (
        <LuField<boolean> name="admin_fine">
          {({ value, onChange }) => (
            <InfoCardRow backgroundColor="warning.100" borderLeftColor="warning.500">
              <LuCheckbox testID="adminFine" isChecked={Boolean(value)} onChange={onChange}>
                <UIRichText
                  text="QUEST_LATE_REGISTRATION_CAMP"
                  tags={[{}, { weight: 'bold' }]}
                  style={{ flexShrink: 1 }}
                />
              </LuCheckbox>
            </InfoCardRow>
          )}
        </LuField>
      )}
      {hasMeal && <Lunch />}
      <Summary camp={camp} />
      <CampSlotAvailabilityMessage slotAvailability={camp?.slot_availability} />
    </>
  )
}

const closedNotices: Partial<Record<CampStatus, string>> = {
  [CampStatus.COMPLETED]: 'LABEL_CAMP_COMPLETED',
  [CampStatus.STARTED]: 'LABEL_REGISTRATION_NOT_ALLOWED',
}

function ClosedNotice({ camp }: { camp?: Camp }) {
  const notice = camp && closedNotices[CampUtils.getCampStatus(camp.dates)]
  return notice && <WarningStrip text={notice} />
}

function Lunch() {
  const { values } = useFormState<RegistrationValues>({ subscription: { values: true } })
  return (
    <FormSection title="LABEL_PLEASE_SPECIFY_MEAL_OPTION">
      <MealPriceHint />
      <LuField<boolean> name="ordering_meal">
        {({ value, onChange }) => (
          <LuCheckbox testID="orderingMealField" isChecked={Boolean(value)} onChange={onChange}>
            {`${translate('HINT_ORDER_MEAL_SELECTED_STUDENT')}s`}
          </LuCheckbox>
        )}
      </LuField>
      {values.ordering_meal && (
        <>
          <UIText text="QUEST_SPECIFY_MEAL_PROVISION" />
          <LuField name="meal_type" validate={required}>
            {input => (
              <LuDropdown
                {...input}
                label="LABEL_CATERED_LUNCH"
                testID="selectMealDropdown"
                items={MEAL_SUBSCRIPTION_OPTIONS}
              />
            )}
          </LuField>
        </>
      )}
    </FormSection>
  )
}

/** Who gets the bill, and what stands on it. */
function Summary({ camp }: { camp?: Camp }) {
  const { values } = useFormState<RegistrationValues>({ subscription: { values: true } })
  const { ordering_meal = false, admin_fine = false } = answersTo(camp, values)
  const costs = campCosts(camp, { meal: ordering_meal, lateFee: admin_fine })
  return (
    <FormSection title="HINT_INVOICE_TOTAL_AMOUNT_SENT_TO_REGISTER_PARENT">
      {values.child_id && <PrimaryParent childId={values.child_id} />}
      <View style={{ gap: 8 }}>
        <CostLine label="LABEL_CAMP_FEE" value={money(costs.camp)} />
        <CostLine label="LABEL_MEAL" value={money(costs.meal)} />
        {questionsOf(camp).isLate && <CostLine label="LABEL_LATE_REGISTRATION_FEE" value={money(costs.lateFee)} />}
        <TotalCost label="LABEL_TOTAL" value={costs.total} />
      </View>
    </FormSection>
  )
}

function PrimaryParent({ childId }: { childId: string }) {
  const { currentData: child } = useStudentQuery(childId ? { childId } : skipToken)
  const parent = child?.parents?.find(({ primary }) => primary)
  return (
    parent && <UIProfileCard id={parent._id} name={parent.name} profile={parent.avatar?.url} email={parent.email} />
  )
}
