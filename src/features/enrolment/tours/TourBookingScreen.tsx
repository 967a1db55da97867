import { skipToken } from '@reduxjs/toolkit/query'
import { useLocalSearchParams } from 'expo-router'
import type { FormApi } from 'final-form'
import diamond from 'lucide/dist/esm/icons/diamond.mjs'
import { type ReactNode, use, useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { isGone } from '@/core/api/isRefused'
import { readOnReturn } from '@/core/api/lists'
import { urlByName, useManifestQuery } from '@/core/api/tenant'
import { type Tour, toursApi, useBookTourMutation, useTourQuery, useUpdateTourMutation } from '@/core/api/tours'
import { isCalledOff, TourStatus } from '@/core/enums/tours'
import { captchaToken, type RecaptchaHandle } from '@/core/services/captcha'
import { Recaptcha } from '@/core/services/Recaptcha'
import { ApiToastMessages } from '@/core/store/ApiToastMessages'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { openOutside } from '@/core/utils/outward'
import { signedOutPictures } from '@/shell/entry/signedOutPictures'
import { GonePanel } from '@/shell/pages/GonePanel'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { PageTitle } from '@/shell/router/PageTitle'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { PageScroll, PageTopContext } from '@/ui/basics/PageScroll'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { forgetForm, isFormLeft } from '@/ui/entries/keptForms'
import { useUnchanged } from '@/ui/forms/useUnchanged'
import { useToEdge } from '@/ui/layout/useToEdge'
import { LuNote } from '@/ui/notes/LuNote'
import { DeleteConfirmationModal } from '@/ui/overlays/DeleteConfirmationModal'
import { showResultToast } from '@/ui/overlays/toasts'
import { themed } from '@/ui/theme/theme'
import { BegunQuestion } from '../parts/BegunQuestion'
import { BookTour } from './BookTour'
import { slotTime } from './freeSlots'
import { startTour, type TourForm, toRequest } from './tourForm'
import { useHasGone } from './useMonthSlots'

/** How often a family can move its visit by itself. */
const mostMoves = 2

/** What the office can change about a visit. */
const hourOf = ({ state, slot_id, start_time }: Tour) => [state, slot_id, start_time]

const canMove = ({ reschedule_counter = 0 }: Partial<Tour> = {}) => reschedule_counter < mostMoves

/** Why the link of a visit only leads to another one by now. */
function findEnd({ currentData: tour, error }: { currentData?: Tour; error?: unknown }) {
  if (!tour) return isGone(error) ? 'This visit isn’t here any more' : undefined
  if (tour.state === TourStatus.COMPLETED) return 'This visit is over'
  return isCalledOff(tour.state) && !canMove(tour) ? 'This visit has been cancelled' : undefined
}

const directions: IconShape = [
  ...diamond,
  ['path', { d: 'M9 15.5v-2a2 2 0 0 1 2-2h4.5' }],
  ['path', { d: 'm13 9 2.5 2.5L13 14' }],
]

const useStyles = themed(theme => ({
  ground: { flex: 1, backgroundColor: theme.color('white') },
  page: { flexGrow: 1, justifyContent: 'space-between', gap: theme.space(6) },
  content: {
    width: '100%',
    maxWidth: 1200,
    alignSelf: 'center',
    gap: theme.space(6),
    paddingHorizontal: theme.space(4),
    paddingTop: theme.space(6),
  },
}))

/** Where a family books its visit of the school, or moves it by the link of its mail. */
export default function TourBookingScreen() {
  const styles = useStyles()
  const { tourId } = useLocalSearchParams<{ tourId?: string }>()
  const { data: manifest } = useManifestQuery()
  const read = useTourQuery(tourId ? { tourId } : skipToken, readOnReturn)
  const pictures = signedOutPictures(manifest)
  const end = findEnd(read)
  // An empty form would overwrite what can’t be read.
  const isUnread = tourId && !read.currentData
  return (
    <View style={[styles.ground, useToEdge('white', 'Left', 'Right', 'Bottom')]}>
      <PageTitle>LABEL_PRIVATE_TOUR</PageTitle>
      {end ? (
        <GonePanel
          title={end}
          hint="You are welcome to book another one."
          way={{ href: '/book-tour', text: 'Book a visit' }}
        />
      ) : isUnread ? (
        <MissingAnswers reads={[read]} />
      ) : (
        <OwnForm key={tourId} name={formOf(tourId)}>
          <PageScroll contentContainerStyle={styles.page}>
            <View style={styles.content}>
              <UIImage source={pictures.logo} alt={manifest?.app_name} position="left" width={283} height={55} />
              <Booking tourId={tourId} tour={read.currentData} />
            </View>
            <UIImage source={pictures.foot} fit="cover" position="bottom" width="100%" height={148} />
          </PageScroll>
        </OwnForm>
      )}
    </View>
  )
}

const formOf = (tourId = '') => `visit ${tourId}`

/** Without an account, nobody can tell whether the next one here is who has left the form half-filled. */
function OwnForm({ name, children }: { name: string; children: ReactNode }) {
  const [isAsked, setAsked] = useState(() => isFormLeft(name))
  if (!isAsked) return children
  return (
    <BegunQuestion
      form="visit"
      onGoOn={() => setAsked(false)}
      other="Begin Anew"
      onOther={() => {
        forgetForm(name)
        setAsked(false)
      }}
    />
  )
}

function Booking({ tourId, tour }: { tourId?: string; tour?: Tour }) {
  const website = urlByName(useManifestQuery().data?.links, 'website')
  const person = useRef<RecaptchaHandle>(null)
  const toTop = use(PageTopContext)
  const [bookTour] = useBookTourMutation()
  const [updateTour] = useUpdateTourMutation()
  const hasGone = useHasGone()
  const isUnchanged = useUnchanged(
    toursApi.endpoints.tour,
    'Tour',
    hourOf,
    'Your visit has changed meanwhile. Please look at it once more.',
  )
  const [formKey, setFormKey] = useState(0)
  /** When the family comes, once the school knows of it. */
  const [booked, setBooked] = useState<string>()
  const isOpen = canMove(tour)
  const isOff = isCalledOff(tour?.state)
  // It says so above the form, whose button may have told it.
  useEffect(() => {
    if (isOff) toTop?.()
  }, [isOff, toTop])

  async function send(values: TourForm, form: FormApi<TourForm>) {
    // Enter sends a form whose button is off.
    if (!isOpen) return undefined
    const recaptcha_token = await captchaToken(person.current)
    if (!recaptcha_token) {
      showResultToast('error', ApiToastMessages[tourId ? 'updateTour' : 'bookTour']!.error!)
      return undefined
    }
    if (tourId && tour && !(await isUnchanged({ tourId }, hourOf(tour)))) return undefined
    const request = toRequest(values)
    const outcome = tourId
      ? await updateTour({ tourId, body: { tour: { ...request, state: 'reschedule' }, recaptcha_token } })
      : await bookTour({ body: { tour: request, recaptcha_token } })
    const { day, slot } = values.hour
    // The hour that the visit has already is its own.
    if (slot && slot._id !== startTour(tour).hour.slot?._id && (await hasGone(outcome, slot)))
      form.change('hour', { day })
    return outcome
  }

  function beginAnew() {
    setFormKey(key => key + 1)
    toTop?.()
  }

  return (
    <>
      {tour && isOff && (
        <LuNote>
          <UIText style={{ flex: 1 }}>
            {`Your visit on ${DateUtils.formatLongDate(tour.start_time)} at ${slotTime(tour)} has been cancelled. If you would still like to come, please choose another day and hour below.`}
          </UIText>
        </LuNote>
      )}
      {!isOpen && (
        <LuNote>
          <UIText style={{ flex: 1 }}>
            You can no longer request a reschedule for this tour as a reschedule has already been requested.
          </UIText>
        </LuNote>
      )}
      <BookTour
        key={formKey}
        tour={startTour(tour)}
        keptAs={formOf(tourId)}
        onSubmitTourBookingForm={send}
        onSubmitted={(values, form) => {
          const { slot } = values.hour
          setBooked(slot && `${DateUtils.formatLongDate(slot.start_time)}, ${slotTime(slot)}`)
          // Nothing of a visit that has moved is a change any more.
          if (tourId) form.initialize(values)
          else beginAnew()
        }}
        onCancel={beginAnew}
        isDisabled={!isOpen}
      />
      <Recaptcha ref={person} action="bookTour" />
      <DeleteConfirmationModal
        open={booked !== undefined}
        height={240}
        icon={directions}
        description={translate('HINT_GO_WEBSITE', { manifestWebsiteUrl: website ?? '' })}
        about={booked}
        consequence={tourId ? undefined : 'You get an email with a link, in case you need another day.'}
        btnText={{ primary: 'Yes, Go back', secondary: 'BTN_CANCEL' }}
        primaryBtnColor="primary.500"
        onClose={() => setBooked(undefined)}
        onConfirmedClose={() => {
          setBooked(undefined)
          if (website) void openOutside(website, '_self')
        }}
      />
    </>
  )
}
