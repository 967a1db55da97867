import { useLocalSearchParams } from 'expo-router'
import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import pot from 'lucide/dist/esm/icons/cooking-pot.mjs'
import { type ReactNode, useState } from 'react'
import { type ImageSourcePropType, View } from 'react-native'
import flatware from '@/assets/images/flatware.svg'
import manageMeal from '@/assets/images/manage-meal.svg'
import soup from '@/assets/images/soup.svg'
import { useStudentQuery } from '@/core/api/children'
import { readOnReturn } from '@/core/api/lists'
import {
  type MealChild,
  type MealConcern,
  type MealSubscriptionRequest,
  useActiveMealSubscriptionQuery,
  useCancelledDailySubscriptionQuery,
  useMealConcernQuery,
} from '@/core/api/meals'
import { UserRole } from '@/core/enums/users'
import { DateUtils } from '@/core/utils/DateUtils'
import { hasEnded, MissingAnswers, recordOf } from '@/shell/pages/MissingAnswers'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { PageScroll } from '@/ui/basics/PageScroll'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { LuHint } from '@/ui/notes/LuHint'
import { Unread } from '@/ui/notes/Unread'
import { DietType, noDiet } from '@/ui/people/DietType'
import { useCategoryLabels } from '@/ui/people/useHealthCategories'
import { themed } from '@/ui/theme/theme'
import { CancelledMealForSpecificDays } from './CancelledMealForSpecificDays'
import { MealCancellationSlide } from './MealCancellationSlide'
import { MealCard } from './MealCard'
import { MealManagementSlide } from './MealManagementSlide'
import { MealSubscriptionSlide } from './MealSubscriptionSlide'
import { readMealState } from './mealState'

/** Keeps whom it is about, also when that child's lunches end meanwhile. */
type OpenSheet =
  | { name: 'subscription' }
  | { name: 'cancellation'; childInfo: MealChild }
  | { name: 'management'; meals: MealSubscriptionRequest[] }

/** The words of an action begin where the text above it does; what lights up around them goes beyond. */
const edge = 8

const useStyles = themed(theme => ({
  page: {
    flexGrow: 1,
    gap: theme.space(4),
    width: '100%',
    maxWidth: 720,
    alignSelf: 'center',
    padding: theme.space(4),
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: theme.space(3) },
  fact: { alignItems: 'flex-start' },
  words: { flex: 1, gap: theme.space(1) },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', marginHorizontal: -edge },
  action: { paddingHorizontal: edge },
}))

/** What the kitchen knows about a child, its lunches, and everything that its parents can do about them. */
export function MealInfo() {
  const styles = useStyles()
  const { childId } = useLocalSearchParams<{ childId: string }>()
  const isParent = useUserAuthority().userMatchesRole(UserRole.PARENT)
  const [sheet, setSheet] = useState<OpenSheet>()
  // A sheet that was left while its request was under way may have been followed by another one.
  const close = () => setSheet(current => (current === sheet ? undefined : current))

  const child = useStudentQuery({ childId }, readOnReturn)
  const concern = useMealConcernQuery({ childId }, readOnReturn)
  const ordered = useActiveMealSubscriptionQuery({ childId }, readOnReturn)
  const cancelled = useCancelledDailySubscriptionQuery({ childId }, readOnReturn)
  const cancelledDays = cancelled.currentData?.cancelled_daily_subscriptions
  const profile = recordOf(child)?.basic_profile

  return (
    <>
      <PageScroll showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        {profile && [concern, ordered, cancelled].every(hasEnded) ? (
          <>
            {concern.currentData ? (
              <Concerns concern={concern.currentData.meal_concern ?? {}} />
            ) : (
              <Unread text="What the kitchen has to mind couldn’t be read." retry={concern.refetch} />
            )}
            {ordered.currentData ? (
              <Subscription
                meals={ordered.currentData.active_meal_subscription}
                diet={profile.meal_subscription}
                onOpen={isParent ? setSheet : undefined}
              />
            ) : (
              <Unread text="The lunches couldn’t be read." retry={ordered.refetch} />
            )}
            {!cancelledDays && <Unread text="The days without lunch couldn’t be read." retry={cancelled.refetch} />}
            {cancelledDays && cancelledDays.length > 0 && (
              <CancelledMealForSpecificDays
                cancelledDailySubs={cancelledDays}
                refetch={isParent ? cancelled.refetch : undefined}
              />
            )}
          </>
        ) : (
          <MissingAnswers reads={[child, concern, ordered, cancelled]} />
        )}
      </PageScroll>
      {sheet?.name === 'subscription' && <MealSubscriptionSlide isOpen onClose={close} childId={childId} />}
      {sheet?.name === 'cancellation' && <MealCancellationSlide isOpen onClose={close} childInfo={sheet.childInfo} />}
      {sheet?.name === 'management' && <MealManagementSlide isOpen onClose={close} meals={sheet.meals} />}
    </>
  )
}

function Concerns({ concern: { diet, health_concern_categories } }: { concern: MealConcern }) {
  const concerns = useCategoryLabels(health_concern_categories)
  return (
    <MealCard>
      <Fact picture={soup} label="LABEL_HEALTH_CONCERN">
        {concerns.length > 0 ? (
          <UIText>{concerns.join(', ')}</UIText>
        ) : (
          <UIText text="LABEL_NO_HEALTH_CONCERNS" size={12} color="black60" />
        )}
      </Fact>
      <Fact picture={flatware} label="LABEL_DIET">
        <DietType diet={diet} otherwise={noDiet} size={20} />
      </Fact>
    </MealCard>
  )
}

function Fact({ picture, label, children }: { picture: ImageSourcePropType; label: string; children: ReactNode }) {
  const styles = useStyles()
  return (
    <View style={[styles.line, styles.fact]}>
      <UIImage source={picture} width={24} height={24} />
      <View style={styles.words}>
        <UIText text={label} color="black60" />
        {children}
      </View>
    </View>
  )
}

type SubscriptionProps = {
  meals: MealSubscriptionRequest[]
  /** That of the child's profile. */
  diet?: string
  /** Only parents order and cancel. */
  onOpen?: (sheet: OpenSheet) => void
}

function Subscription({ meals, diet, onOpen }: SubscriptionProps) {
  const styles = useStyles()
  const { isSubscribed, isForWeeks, maySubscribe, hint } = readMealState(meals, diet)
  return (
    <MealCard>
      <View style={styles.line}>
        <UIImage source={manageMeal} width={32} height={32} />
        <UIText text="HINT_MEAL" heading={2} weight="semiBold" style={styles.words} />
      </View>
      {/* The hints speak to parents about what they can do. */}
      {onOpen || isSubscribed ? hint && <LuHint {...hint} /> : <UIText text="LABEL_NOT_REGISTERED" color="black60" />}
      {isForWeeks && (
        <View style={{ gap: 8 }}>
          <UIText text="LABEL_SUBSCRIBED_SPECIFIC_WEEKS" color="black60" />
          {meals.map(({ ref_id, start_date, end_date }) => (
            <View key={ref_id} style={styles.line}>
              <LuIcon name={calendar} size={18} color="black38" />
              <UIText>{DateUtils.formatDateRange(start_date, end_date ?? start_date)}</UIText>
            </View>
          ))}
        </View>
      )}
      {onOpen &&
        (isSubscribed ? (
          <View style={styles.actions}>
            <LuButton
              size="sm"
              variant="ghost"
              colorScheme="error"
              style={styles.action}
              onPress={() => onOpen({ name: 'cancellation', childInfo: meals[0]!.child_info })}
            >
              LABEL_ADJUST_MEAL
            </LuButton>
            {isForWeeks && (
              <LuButton
                size="sm"
                variant="ghost"
                style={styles.action}
                onPress={() => onOpen({ name: 'management', meals })}
              >
                LABEL_MANAGE_MEAL
              </LuButton>
            )}
          </View>
        ) : (
          <LuButton
            variant="outline"
            LeftIconName={pot}
            isDisabled={!maySubscribe}
            onPress={() => onOpen({ name: 'subscription' })}
          >
            BTN_SUBSCRIBE
          </LuButton>
        ))}
    </MealCard>
  )
}
