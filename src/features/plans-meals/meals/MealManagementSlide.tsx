import x from 'lucide/dist/esm/icons/x.mjs'
import { useState } from 'react'
import { View } from 'react-native'
import { type MealSubscriptionRequest, useMealSubscriptionRequestMutation } from '@/core/api/meals'
import { MealSubscriptionRequestType } from '@/core/enums/meals'
import { DateUtils } from '@/core/utils/DateUtils'
import { useMealMinDate } from '@/core/utils/useMealMinDate'
import { listOrderedDays } from '@/features/plans-meals/parts/mealDays'
import { MealCalendarSvg } from '@/illustrations/MealCalendarSvg'
import { SpecificDaysMealSvg } from '@/illustrations/SpecificDaysMealSvg'
import { disabledInPlace } from '@/ui/basics/disabledInPlace'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { LuChipItem } from '@/ui/choices/LuChipItem'
import { LuDatePickerWeeklyRangeModal } from '@/ui/dates/LuDatePickerWeeklyRangeModal'
import { LuField } from '@/ui/fields/LuField'
import { inTurn } from '@/ui/overlays/turns'
import { themed } from '@/ui/theme/theme'
import { MealSheet, type MealSheetProps } from './MealSheet'

/** A Monday and a Sunday, "YYYY-MM-DD". */
type Weeks = [start: string, end: string]

type MealManagementSlideProps = MealSheetProps & {
  /** The child's records; of some weeks at least. */
  meals: MealSubscriptionRequest[]
}

const useStyles = themed(theme => ({
  box: {
    gap: theme.space(3),
    padding: theme.space(4),
    borderWidth: 1,
    borderRadius: theme.radius.md,
    borderColor: theme.color('primary.100'),
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: theme.space(3) },
  words: { flex: 1 },
  weeks: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.space(2) },
  link: { alignSelf: 'flex-start', minHeight: 32 },
  off: { opacity: 0.48 },
}))

/** Adds weeks to those for which a child's lunches are ordered. */
export function MealManagementSlide({ meals, ...sheet }: MealManagementSlideProps) {
  const styles = useStyles()
  const { minDate } = useMealMinDate()
  const [order] = useMealSubscriptionRequestMutation()
  const [isPicking, setPicking] = useState(false)

  return (
    <MealSheet<{ weeks: Weeks }>
      {...sheet}
      title="LABEL_MEAL_MANAGEMENT"
      hint="HINT_MEAL_MANAGEMENT"
      submitText="BTN_UPDATE"
      onSave={({ weeks: [start_date, end_date] }) =>
        order({
          body: {
            subscription_request: {
              child_id: meals[0]!.child_info._id,
              start_date,
              end_date,
              subscription_type: MealSubscriptionRequestType.SHORT_TERM_SUBSCRIPTION,
            },
          },
        })
      }
    >
      <View style={styles.box}>
        <View style={styles.line}>
          <SpecificDaysMealSvg />
          <View style={styles.words}>
            <UIText text="Subscribed for Specific Days" weight="semiBold" />
            <UIText text="Your current subscription" size={12} color="black60" />
          </View>
        </View>
        <View style={styles.weeks}>
          {meals.map(({ ref_id, start_date, end_date }) => (
            <LuChipItem key={ref_id}>{DateUtils.formatDateRange(start_date, end_date ?? start_date)}</LuChipItem>
          ))}
        </View>
        <LuField<Weeks | undefined> name="weeks" validate={weeks => (weeks ? undefined : 'ERROR_REQUIRED')}>
          {({ value: weeks, onChange }) => (
            <>
              <LuTouchableOpacity
                // The focus returns to it once some are picked.
                {...disabledInPlace(!!weeks)}
                onPress={() => !weeks && setPicking(true)}
                style={[styles.line, styles.link, weeks && styles.off]}
              >
                <MealCalendarSvg />
                <UIText text="LABEL_PICK_A_DATE" weight="semiBold" color="primary.700" />
              </LuTouchableOpacity>
              {weeks && (
                <View style={styles.weeks}>
                  <LuChipItem rightIconName={x} iconDisabled onSelectionChange={() => onChange(undefined)}>
                    {DateUtils.formatDateRange(...weeks)}
                  </LuChipItem>
                </View>
              )}
              {isPicking && (
                <LuDatePickerWeeklyRangeModal
                  minDate={minDate}
                  disabledDates={listOrderedDays(meals)}
                  onClose={inTurn(sheet.onClose)}
                  onConfirm={range => {
                    onChange(range.map(day => DateUtils.serializeDate(day)) as Weeks)
                    setPicking(false)
                  }}
                />
              )}
            </>
          )}
        </LuField>
      </View>
    </MealSheet>
  )
}
