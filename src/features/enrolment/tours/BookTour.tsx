import type { FormApi } from 'final-form'
import { useField, useForm, useFormState } from 'react-final-form'
import { View } from 'react-native'
import type { WriteOutcome } from '@/core/api/isRefused'
import { useManifestQuery } from '@/core/api/tenant'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { FormValidators } from '@/core/utils/FormValidators'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import type { FormWrite } from '@/ui/entries/formSession'
import { SendButton } from '@/ui/entries/SendButton'
import { useKeptField } from '@/ui/entries/useKeptField'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { OwnDetailsContext } from '@/ui/fields/ownDetails'
import { EditorForm } from '@/ui/forms/EditorForm'
import { FormSection } from '@/ui/forms/FormSection'
import { NewEmailField } from '@/ui/forms/NewEmailField'
import { PhoneField } from '@/ui/forms/PhoneField'
import { CardGrid } from '@/ui/layout/CardGrid'
import { useXlMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { stepButton } from '../parts/stepButton'
import { ChildrenAges } from './ChildrenAges'
import { slotTime } from './freeSlots'
import { PrivateTour } from './PrivateTour'
import { type ChosenHour, SlotChoice } from './SlotChoice'
import type { TourForm } from './tourForm'

type BookTourProps = Pick<FormWrite<TourForm>, 'keptAs'> & {
  /** What the form begins with; an address comes only with a visit that moves. */
  tour: TourForm
  onSubmitTourBookingForm: (values: TourForm, form: FormApi<TourForm>) => Promise<WriteOutcome | undefined>
  onSubmitted: (values: TourForm, form: FormApi<TourForm>) => void
  onCancel: () => void
  /** The visit can't be moved any more. */
  isDisabled: boolean
}

const { required } = FormValidators
const columns = { base: 1, md: 2 }

const useStyles = themed(theme => ({
  page: { gap: theme.space(8) },
  beside: { flexDirection: 'row', alignItems: 'flex-start', gap: theme.space(12) },
  form: { flexShrink: 1, flexGrow: 1 },
  fields: { gap: theme.space(6) },
  summary: {
    gap: theme.space(1),
    padding: theme.space(4),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('turquoiseBlue'),
  },
}))

/** Asks a family who it is, how old its children are, and when it would like to see the school. */
export function BookTour({ tour, keptAs, onSubmitTourBookingForm, onSubmitted, onCancel, isDisabled }: BookTourProps) {
  const styles = useStyles()
  const isBeside = useXlMediaQuery()
  const { data: manifest } = useManifestQuery()
  return (
    <View style={[styles.page, isBeside && styles.beside]}>
      <PrivateTour />
      <View style={isBeside && styles.form}>
        <EditorForm<TourForm>
          label="LABEL_PRIVATE_TOUR"
          initialValues={tour}
          keptAs={keptAs}
          onSave={onSubmitTourBookingForm}
          onSaved={onSubmitted}
          buttons={<Buttons isMove={tour.email !== ''} isDisabled={isDisabled} onCancel={onCancel} />}
          style={styles.fields}
        >
          <UIText>{translate('HINT_PROVIDE_INFO', { manifestAppName: manifest?.app_name ?? '' })}</UIText>
          <FormSection title="LABEL_BASIC_INFO" heading={2}>
            <OwnDetailsContext value>
              <CardGrid columns={columns}>
                <LuField name="suppliant.first_name" validate={required}>
                  {input => <LuInput {...input} label="LABEL_FIRST_NAME" testID="firstName" />}
                </LuField>
                <LuField name="suppliant.last_name" validate={required}>
                  {input => <LuInput {...input} label="LABEL_LAST_NAME" testID="lastName" />}
                </LuField>
                {/* The family may have an account by now. */}
                <NewEmailField
                  name="email"
                  label="LABEL_YOUR_EMAIL"
                  testID="yourEmail"
                  isOwn={({ email }: Partial<TourForm>) => email === tour.email}
                />
                <PhoneField name="suppliant.phone" testID="yourPhoneNumber" />
              </CardGrid>
            </OwnDetailsContext>
          </FormSection>
          <FormSection title="QUEST_CHILD_AGE" heading={2}>
            <ChildrenAges />
          </FormSection>
          <FormSection title="HINT_PREFERRED_DATE_TIME" heading={2}>
            <HourField own={tour.hour.slot} />
          </FormSection>
        </EditorForm>
      </View>
    </View>
  )
}

const hasSlot = ({ slot }: ChosenHour) => required(slot)

/** `own` is the hour of a visit that moves. */
function HourField({ own }: { own: ChosenHour['slot'] }) {
  const styles = useStyles()
  useKeptField('hour')
  const { input, meta } = useField<ChosenHour>('hour', { validate: hasSlot })
  const { day, slot } = input.value
  const date = slot?.start_time ?? day
  return (
    <>
      <SlotChoice value={input.value} onChange={input.onChange} meta={meta} />
      <View aria-live="polite">
        {date && (
          <View style={styles.summary}>
            <UIText weight="semiBold">{DateUtils.formatLongDate(date)}</UIText>
            {slot && (
              <UIText>{`${slotTime(slot)} - ${DateUtils.addOneHourTime(slot.start_time.slice(11, 16))}`}</UIText>
            )}
            {own && own._id !== slot?._id && (
              <UIText>{`So far, your visit is on ${DateUtils.formatLongDate(own.start_time)} at ${slotTime(own)}.`}</UIText>
            )}
          </View>
        )}
      </View>
    </>
  )
}

type ButtonsProps = Pick<BookTourProps, 'isDisabled' | 'onCancel'> & { isMove: boolean }

function Buttons({ isMove, isDisabled, onCancel }: ButtonsProps) {
  const form = useForm()
  const { submitting, dirty } = useFormState({ subscription: { submitting: true, dirty: true } })
  function cancel() {
    form.restart()
    onCancel()
  }
  return (
    <>
      {/* It takes back what was entered. Beside an untouched form it would seem to call off the visit. */}
      {dirty && (
        <LuButton variant="outline" testID="tourCancel" isDisabled={submitting} onPress={cancel} style={stepButton}>
          BTN_CANCEL
        </LuButton>
      )}
      <SendButton testID="tourDone" isDisabled={isDisabled} isLoading={submitting} style={stepButton}>
        {isMove ? 'BTN_RESCHEDULE' : 'BTN_SUBMIT'}
      </SendButton>
    </>
  )
}
