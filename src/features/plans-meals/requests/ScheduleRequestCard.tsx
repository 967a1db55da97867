import { memo, type ReactNode } from 'react'
import { View } from 'react-native'
import type { PlanChangeRequestRow, PlanPartName } from '@/core/api/carePlans'
import { nameValue } from '@/core/texts/nameValue'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { money } from '@/core/utils/money'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { AcronymLogo } from '@/ui/people/AcronymLogo'
import { Person } from '@/ui/people/Person'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'
import { buildDaysText, currentDays, type DayChange, requestedDays } from './dayChanges'

type ScheduleRequestCardProps = {
  request: PlanChangeRequestRow
  showsCost: boolean
  /** Without it the request is only for reading. */
  onReview?: (status: 'approved' | 'rejected') => void
}

const statusColors: Record<PlanChangeRequestRow['status'], ColorToken> = {
  approved: 'success.100',
  pending: 'warning.100',
  rejected: 'error.100',
}

const reviews = [
  { outcome: 'rejected', text: 'BTN_REJECT', colorScheme: 'error', label: 'Reject' },
  { outcome: 'approved', text: 'BTN_APPROVE', colorScheme: 'success', label: 'Approve' },
] as const

/** The kinds of extended care, as they are called here. */
const extendedCare: { part: PlanPartName; name: string }[] = [
  { part: 'early_birds', name: 'LABEL_EARLY_BIRD' },
  { part: 'evenings', name: 'LABEL_EXTENDED_CARE' },
  { part: 'special_days', name: 'LABEL_SPECIAL_DAYS' },
]

const useStyles = themed(theme => ({
  card: {
    height: '100%',
    gap: theme.space(3),
    padding: theme.space(4),
    borderWidth: 1,
    borderRadius: theme.radius.md,
    borderColor: theme.color('black12'),
    backgroundColor: theme.color('white'),
  },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.space(2) },
  badge: { paddingHorizontal: theme.space(2), paddingVertical: theme.space(1), borderRadius: theme.radius.sm },
  child: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.space(3),
    padding: theme.space(2),
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('primary.50'),
  },
  plan: { gap: theme.space(2), paddingTop: theme.space(3), borderTopWidth: 1, borderColor: theme.color('black12') },
  fact: { flexDirection: 'row', gap: theme.space(2) },
  factName: { width: 104, paddingTop: 2 },
  factLines: { flex: 1, gap: theme.space(1) },
  actions: { flexDirection: 'row', gap: theme.space(3), marginTop: 'auto', paddingTop: theme.space(2) },
  action: { flex: 1 },
}))

/** A child's present week beside the one that its family has asked for. */
export const ScheduleRequestCard = memo(function ScheduleRequestCard({
  request,
  showsCost,
  onReview,
}: ScheduleRequestCardProps) {
  const styles = useStyles()
  const { status, child, groups, current_plan } = request
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <Badge text={nameValue(status)} color={statusColors[status]} />
        <UIText size={12}>{DateUtils.formatLongDate(request.request_date)}</UIText>
        <UIText size={12} color="black60">{`(${translate('LABEL_REQUESTED_DATE')})`}</UIText>
      </View>
      <View style={styles.child}>
        <Person name={child.name} photo={child.avatar?.url} about={nameValue(child.stage)} />
        {groups.map(({ _id, name }) => (
          <Person key={_id} name={name} photo={<AcronymLogo text={name} />} about="LABEL_GROUP" />
        ))}
      </View>

      <View style={styles.plan}>
        <Badge text="LABEL_CURRENT_SCHEDULE" color="success.200" />
        <PlanFacts
          linesOf={part => {
            const days = currentDays(request, part)
            return days.length > 0 && { count: days.length, days: <UIText>{buildDaysText(days)}</UIText> }
          }}
          cost={showsCost ? (current_plan?.total_cost ?? 0) : undefined}
        />
      </View>

      <View style={styles.plan}>
        <Badge text="LABEL_REQUESTED_SCHEDULE" color="primary.50" />
        <Fact name="LABEL_EFFECTIVE_FROM">
          <UIText>{DateUtils.formatLongDate(request.effect_from)}</UIText>
        </Fact>
        <PlanFacts
          linesOf={part => {
            const { count, days, isShown } = requestedDays(request, part)
            return isShown && { count, days: <DayDiff days={days} /> }
          }}
          cost={showsCost ? (request.total_cost ?? 0) : undefined}
        />
      </View>

      {onReview && status === 'pending' && (
        <View style={styles.actions}>
          {reviews.map(({ outcome, text, colorScheme, label }) => (
            <LuButton
              key={outcome}
              variant="subtle"
              colorScheme={colorScheme}
              aria-label={`${label} the change for ${child.name}`}
              onPress={() => onReview(outcome)}
              style={styles.action}
            >
              {text}
            </LuButton>
          ))}
        </View>
      )}
    </View>
  )
})

function Badge({ text, color }: { text: string; color: ColorToken }) {
  const theme = useTheme()
  const styles = useStyles()
  return (
    <View style={[styles.badge, { alignSelf: 'flex-start', backgroundColor: theme.color(color) }]}>
      <UIText text={text} size={12} weight="semiBold" />
    </View>
  )
}

type PlanFactsProps = {
  /** The days of a part of the plan, and how many they are; nothing for a part without days. */
  linesOf: (part: PlanPartName) => { count: number; days: ReactNode } | false
  cost?: number
}

/** A week of care in a few lines. */
function PlanFacts({ linesOf, cost }: PlanFactsProps) {
  const counted = (part: PlanPartName, word: string) => {
    const line = linesOf(part)
    return (
      line && (
        <UIText key={part}>
          {line.count} {word} ({line.days})
        </UIText>
      )
    )
  }
  const extended = extendedCare.flatMap(({ part, name }) => {
    const line = linesOf(part)
    return line
      ? [
          <UIText key={part}>
            {translate(name)} ({line.days})
          </UIText>,
        ]
      : []
  })
  return (
    <>
      <Fact name="LABEL_TYPE">{counted('mornings', 'Mornings') || <UIText>0 Mornings</UIText>}</Fact>
      {linesOf('afternoons') && <Fact name="LABEL_AFTERNOONS">{counted('afternoons', 'Afternoons')}</Fact>}
      {extended.length > 0 && <Fact name="LABEL_EXTENDED_CARE">{extended}</Fact>}
      {cost !== undefined && (
        <Fact name="LABEL_COST">
          <UIText weight="semiBold">{money(cost)}</UIText>
        </Fact>
      )}
    </>
  )
}

function Fact({ name, children }: { name: string; children: ReactNode }) {
  const styles = useStyles()
  return (
    <View style={styles.fact}>
      <UIText text={name} size={12} color="black60" style={styles.factName} />
      <View style={styles.factLines}>{children}</View>
    </View>
  )
}

const changeLooks = {
  added: { color: 'info.600', style: { textDecorationLine: 'underline' } },
  removed: { color: 'error.700', style: { textDecorationLine: 'line-through' } },
} as const

function DayDiff({ days }: { days: DayChange[] }) {
  return days.map(({ day, change }, i) => (
    <UIText key={day}>
      <UIText
        {...(change && { ...changeLooks[change], weight: 'semiBold', role: 'img', 'aria-label': `${day}, ${change}` })}
      >
        {day}
      </UIText>
      {i < days.length - 1 && ', '}
    </UIText>
  ))
}
