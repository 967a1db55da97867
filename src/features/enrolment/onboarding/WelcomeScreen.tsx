import { useLocalSearchParams } from 'expo-router'
import chevronRight from 'lucide/dist/esm/icons/chevron-right.mjs'
import { type ComponentType, useEffect, useState } from 'react'
import { View } from 'react-native'
import { useManifestQuery } from '@/core/api/tenant'
import { useLazyTourQuery } from '@/core/api/tours'
import { useAppDispatch } from '@/core/store/createStore'
import { leadFormActions } from '@/core/store/leadFormSlice'
import { translate } from '@/core/texts/translate'
import { StringUtils } from '@/core/utils/StringUtils'
import { LoungeSvg } from '@/illustrations/LoungeSvg'
import { PriceListSvg } from '@/illustrations/PriceListSvg'
import { RegistrationNoteSvg } from '@/illustrations/RegistrationNoteSvg'
import { AppLink } from '@/shell/router/AppLink'
import { useSetParams } from '@/shell/router/useSetParams'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'
import { useStrangeDraft } from '../draft/useStrangeDraft'
import { BegunQuestion } from '../parts/BegunQuestion'
import { IntroPage } from './IntroPage'

type Entry = { title: string; description: string; Picture: ComponentType; href: string; testID: string }

const entries: Entry[] = [
  {
    title: 'Price List',
    description: 'Review our pricing options and schedules available for various age groups.',
    Picture: PriceListSvg,
    href: '/onboarding/pricing',
    testID: 'PriceList',
  },
  {
    title: 'Lounge',
    description: 'Refer our school handbooks, other documents and albums.',
    Picture: LoungeSvg,
    href: '/lounge?from=onboarding',
    testID: 'Lounge',
  },
  {
    title: 'Registration Form',
    description: 'Fill the form to register your little ones.',
    Picture: RegistrationNoteSvg,
    href: '/onboarding/form',
    testID: 'RegistrationForm',
  },
]

const useStyles = themed(theme => ({
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(4),
    minHeight: 80,
    paddingHorizontal: theme.space(4),
    paddingVertical: theme.space(3),
    borderWidth: 1,
    borderColor: theme.color('white'),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
    ...theme.shadow(1),
  },
  pointed: { borderColor: theme.color('primary.300') },
  words: { flex: 1, gap: 2 },
}))

/** Where families begin who think about the school. The mail after a visit leads here, too. */
export default function WelcomeScreen() {
  const dispatch = useAppDispatch()
  const { isStrange, claim } = useStrangeDraft()
  return isStrange ? (
    <BegunQuestion
      form="registration"
      onGoOn={claim}
      other="Begin Anew"
      onOther={() => dispatch(leadFormActions.reset())}
    />
  ) : (
    <Welcome />
  )
}

function Welcome() {
  const { data: manifest } = useManifestQuery()
  useTourOfLink()
  const title = translate('LABEL_WELCOME_TO_LUMENFOLD', {
    manifestName: StringUtils.capitalizeFirstLetter(manifest?.name ?? ''),
  })
  return (
    <IntroPage title={title} pageTitle={title}>
      {entries.map(entry => (
        <EntryLink key={entry.href} {...entry} />
      ))}
    </IntroPage>
  )
}

function EntryLink({ title, description, Picture, href, testID }: Entry) {
  const styles = useStyles()
  const [isPointed, setPointed] = useState(false)
  return (
    <View onPointerEnter={() => setPointed(true)} onPointerLeave={() => setPointed(false)}>
      <AppLink href={href} testID={testID} style={[styles.entry, isPointed && styles.pointed]}>
        <Picture />
        <View style={styles.words}>
          <UIText text={title} heading={2} weight="semiBold" />
          <UIText text={description} size={12} color="black60" />
        </View>
        <LuIcon name={chevronRight} size={20} color="black54" />
      </AppLink>
    </View>
  )
}

/** Copies into the form what the school has learned of the family on its visit, if the link names one. */
function useTourOfLink() {
  const { tour_id } = useLocalSearchParams<{ tour_id?: string }>()
  const setParams = useSetParams<{ tour_id: undefined }>()
  const dispatch = useAppDispatch()
  const [readTour] = useLazyTourQuery()

  useEffect(() => {
    if (!tour_id) return
    let isHere = true
    async function fillIn(tourId: string) {
      const { data: tour } = await readTour({ tourId })
      if (!tour) return
      // Also for those who have gone on to the form meanwhile.
      dispatch(leadFormActions.updateLeadWithTourData(tour))
      if (isHere) setParams({ tour_id: undefined })
    }
    void fillIn(tour_id)
    return () => {
      isHere = false
    }
  }, [tour_id, readTour, dispatch, setParams])
}
