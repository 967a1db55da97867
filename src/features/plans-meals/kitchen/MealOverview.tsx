import { useLocalSearchParams, useRouter } from 'expo-router'
import eye from 'lucide/dist/esm/icons/eye.mjs'
import soup from 'lucide/dist/esm/icons/soup.mjs'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import notRegistered from '@/assets/images/not-registered.svg'
import { readOnReturn } from '@/core/api/lists'
import { type MealStats, useMealDailyStatsQuery, useMealOverallStatsQuery } from '@/core/api/meals'
import { useManifestQuery } from '@/core/api/tenant'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { schoolTitle } from '@/shell/pages/schoolTitle'
import { LuButton } from '@/ui/basics/LuButton'
import { UIImage } from '@/ui/basics/UIImage'
import { useToday } from '@/ui/basics/useToday'
import { Figure, FigureButton, FigureCard, FigureRow } from '@/ui/layout/FigureCard'
import { dietTypeMap } from '@/ui/people/DietType'
import { useLgMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { MealActivityLogSlider, type MealLogLink } from './MealActivityLogSlider'
import { MealOverallSlider } from './MealOverallSlider'

const figures = [
  { key: 'veg', image: dietTypeMap.veg.image, name: 'LABEL_VEGETARIAN' },
  { key: 'gluten_free', image: dietTypeMap.gluten_free.image, name: 'LABEL_GLUTEN_FREE' },
  { key: 'non_veg', image: dietTypeMap.non_veg.image, name: 'LABEL_NON_VEG' },
  { key: 'not_registered_for_meal', image: notRegistered, name: 'LABEL_NOT_REGISTERED' },
] as const

/** How long the entry of a link stays marked, in milliseconds. */
const markTime = 3000

const useStyles = themed(theme => ({
  figures: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: theme.space(1) },
  figure: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2), width: '50%', minHeight: 34 },
}))

/** How many children get which lunch, on the chosen day and altogether, and the ways to those behind the figures. */
export function MealOverview({ activeDate }: { activeDate: string }) {
  const isLarge = useLgMediaQuery()
  const today = useToday()
  const { data: manifest } = useManifestQuery()
  const { currentData: day } = useMealDailyStatsQuery({ date: activeDate }, readOnReturn)
  const { currentData: overall } = useMealOverallStatsQuery(undefined, readOnReturn)
  const [panel, setPanel] = useState<'log' | 'overall'>()
  const close = () => setPanel(undefined)
  const link = useLogLink(() => setPanel('log'))
  const dayLabel = activeDate === today ? translate('LABEL_TODAY') : DateUtils.formatShortDate(activeDate)

  return (
    <FigureRow>
      <FigureCard icon={soup} share={1} title={`${countAll(day)} ${translate('LABEL_STUDENTS')} (${dayLabel})`}>
        <Figures stats={day} />
      </FigureCard>
      <FigureCard
        icon={soup}
        share={1}
        title={`${countAll(overall)} ${schoolTitle(manifest?.name)} (${translate('LABEL_OVERALL')})`}
      >
        <FigureButton onPress={() => setPanel('overall')}>
          <Figures stats={overall} />
        </FigureButton>
      </FigureCard>
      <LuButton
        LeftIconName={eye}
        testID="overviewBtn"
        onPress={() => setPanel('log')}
        style={{ alignSelf: isLarge ? 'center' : 'flex-end', marginLeft: 'auto' }}
      >
        BTN_OVERVIEW
      </LuButton>
      {panel === 'log' && <MealActivityLogSlider isOpen onClose={close} params={link} />}
      {panel === 'overall' && <MealOverallSlider isOpen onClose={close} />}
    </FigureRow>
  )
}

/** What isn't known is no nought. */
const countAll = (stats?: MealStats) =>
  stats ? Object.values(stats.items ?? {}).reduce((sum, count) => sum + count, 0) : '-'

function Figures({ stats }: { stats?: MealStats }) {
  const styles = useStyles()
  return (
    <View style={styles.figures}>
      {figures.map(({ key, image, name }) => (
        <View key={key} style={styles.figure}>
          <UIImage source={image} width={26} height={26} />
          <Figure count={stats && (stats.items?.[key] ?? 0)} color="primary.800">{`- ${translate(name)}`}</Figure>
        </View>
      ))}
    </View>
  )
}

/** The address may ask for the log, and name an entry to mark for a moment. */
function useLogLink(onOpen: () => void): MealLogLink {
  const router = useRouter()
  const { mode, date, query, meal_activity_log_id } = useLocalSearchParams<MealLogLink & { mode?: string }>()

  // biome-ignore lint/correctness/useExhaustiveDependencies: each link opens the log once
  useEffect(() => {
    if (mode !== 'activity-log') return
    onOpen()
    const none = { mode: undefined, date: undefined, query: undefined, meal_activity_log_id: undefined }
    const timer = setTimeout(() => router.setParams(none), markTime)
    return () => clearTimeout(timer)
  }, [mode, date, query, meal_activity_log_id])

  return { date, query, meal_activity_log_id }
}
