import x from 'lucide/dist/esm/icons/x.mjs'
import { View } from 'react-native'
import {
  type MealChild,
  useActiveMealSubscriptionQuery,
  useDailyMealCancelledDatesQuery,
  useDailySubsCancellationMutation,
} from '@/core/api/meals'
import { nameValue } from '@/core/texts/nameValue'
import { translate } from '@/core/texts/translate'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { useMealMinDate } from '@/core/utils/useMealMinDate'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { UIText } from '@/ui/basics/UIText'
import { LuChipItem } from '@/ui/choices/LuChipItem'
import { LuDatePicker } from '@/ui/dates/LuDatePicker'
import { LuField } from '@/ui/fields/LuField'
import { LuTextArea } from '@/ui/fields/LuTextArea'
import { LuModal } from '@/ui/overlays/LuModal'
import { UIProfileCard } from '@/ui/people/UIProfileCard'
import { themed } from '@/ui/theme/theme'
import { listOrderedDays } from './mealDays'

const atLeastOne = CommonValidators.minLength(1, 'ERROR_REQUIRED')

type CancelledDays = { dates: string[]; reason?: string }

type CancelMealModalProps = {
  isOpen: boolean
  /** Called when the days are cancelled, and by every way out. */
  onClose: () => void
  childInfo: MealChild
}

const useStyles = themed(theme => ({
  form: { gap: theme.space(4) },
  section: { gap: theme.space(2) },
  dates: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.space(2) },
}))

/** Takes single days off a child's lunches. */
export function CancelMealModal({ isOpen, onClose, childInfo }: CancelMealModalProps) {
  const styles = useStyles()
  const childId = childInfo._id
  const { minDate } = useMealMinDate()
  const [cancelDays] = useDailySubsCancellationMutation()
  const reads = [useActiveMealSubscriptionQuery({ childId }), useDailyMealCancelledDatesQuery({ childId })] as const
  const [{ currentData: ordered }, { currentData: cancelled }] = reads
  const { name, stage, avatar, rooms } = childInfo

  return (
    <LuModal<CancelledDays>
      isOpen={isOpen}
      onClose={onClose}
      headingText="LABEL_CANCEL_MEAL"
      showCloseButton
      secondaryBtnText="BTN_CANCEL"
      primaryBtnText="LABEL_DONE"
      btnBgColor="error.700"
      submitDisabled={!ordered || !cancelled}
      keptAs={`cancelled meals of ${childId}`}
      onSubmit={({ dates, reason }) =>
        cancelDays({ body: { child_id: childId, daily_subscription_cancellation: { dates, reason } } })
      }
    >
      {ordered && cancelled ? (
        <View style={styles.form}>
          <UIText text="HINT_CANCEL_MEAL_SUBS" />
          <UIProfileCard
            id={childId}
            name={name}
            profile={avatar?.url}
            ageGroup={nameValue(stage)}
            primaryRoom={(rooms?.find(({ primary }) => primary) ?? rooms?.[0])?.name}
          />
          <UIText text="HINT_CHOOSE_MEAL_CANCEL_DATE" color="black60" />
          <LuField<string[]> name="dates" validate={atLeastOne}>
            {({ value, ...input }) => (
              <View style={styles.section}>
                <LuDatePicker
                  {...input}
                  multi
                  label="LABEL_DATE"
                  value={value || []}
                  minDate={minDate}
                  disabledDates={cancelled.cancelled_dates}
                  enabledDatesString={listOrderedDays(ordered.active_meal_subscription)}
                />
                <View aria-live="polite" style={styles.dates}>
                  {(value || []).map(date => (
                    <LuChipItem
                      key={date}
                      rightIconName={x}
                      iconDisabled
                      onSelectionChange={() => input.onChange(value.filter(other => other !== date))}
                    >
                      {date}
                    </LuChipItem>
                  ))}
                </View>
              </View>
            )}
          </LuField>
          <View style={styles.section}>
            <UIText weight="semiBold">{`${translate('LABEL_REASON')} (${translate('LABEL_OPTIONAL')})`}</UIText>
            <LuField name="reason">
              {input => <LuTextArea {...input} aria-label={translate('LABEL_REASON')} testID="reason" />}
            </LuField>
          </View>
        </View>
      ) : (
        <MissingAnswers reads={reads} />
      )}
    </LuModal>
  )
}
