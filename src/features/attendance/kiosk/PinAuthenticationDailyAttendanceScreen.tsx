import logOut from 'lucide/dist/esm/icons/log-out.mjs'
import { useState } from 'react'
import { View } from 'react-native'
import { nextPersonIsHere } from '@/core/api/baseApi'
import { type Student, useLazyPinAuthenticationMyChildrenQuery } from '@/core/api/children'
import { isDenied } from '@/core/api/isRefused'
import { readOnReturn } from '@/core/api/lists'
import { useQrCodeQuery } from '@/core/api/qr'
import { urlByName, useManifestQuery } from '@/core/api/tenant'
import { useAppDispatch } from '@/core/store/createStore'
import { translate } from '@/core/texts/translate'
import { DoorCode } from '@/features/attendance/door/DoorCode'
import { SignedOutPage } from '@/shell/entry/SignInFrame'
import { PageTitle } from '@/shell/router/PageTitle'
import { useSignOut } from '@/shell/session/useSignOut'
import { LuButton } from '@/ui/basics/LuButton'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { showResultToast, toasts } from '@/ui/overlays/toasts'
import { MediaQueryMd, useGetScreenDimension, useLgMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { ChildAttendanceListing } from './ChildAttendanceListing'
import { PinInputField } from './PinInputField'

/** Who stands at the kiosk. Nothing else remembers them, so that the next person finds nothing. */
type Visit = { pin: string; children: Student[] }

const pinLength = 6

const useStyles = themed(theme => ({
  page: { paddingTop: theme.space(4), paddingBottom: theme.space(2) },
  leave: {
    position: 'absolute',
    top: theme.space(2),
    right: theme.space(4),
    paddingHorizontal: theme.space(3),
    backgroundColor: theme.color('white'),
  },
  column: { width: '100%', alignItems: 'center', gap: theme.space(5), paddingTop: theme.space(10) },
  // The ways in come first: the corner on the other side holds the way out.
  row: { flexDirection: 'row-reverse', alignItems: 'center', justifyContent: 'center', gap: theme.space(16) },
  words: { alignItems: 'center', gap: theme.space(2), maxWidth: 720 },
  brand: { alignItems: 'center', gap: theme.space(5), flexShrink: 1 },
  ways: { alignItems: 'center', gap: theme.space(5), width: '100%', maxWidth: 720 },
  card: {
    width: 452,
    padding: theme.space(5),
    gap: theme.space(4),
    borderRadius: theme.radius.lg,
    backgroundColor: theme.color('white'),
    ...theme.shadow(3),
  },
  pad: { width: '100%', gap: theme.space(5) },
}))

/** The screen at the school's entrance: families scan its code with their own phones, or type their PIN. */
export default function PinAuthenticationDailyAttendanceScreen() {
  const styles = useStyles()
  const signOut = useSignOut()
  const [visit, setVisit] = useState<Visit>()
  return (
    <SignedOutPage style={styles.page}>
      <PageTitle>LABEL_PIN_SIGN_IN_SCREEN</PageTitle>
      {visit ? (
        <View style={styles.column}>
          <Logo />
          <ChildAttendanceListing
            myChildren={visit.children}
            code={visit.pin}
            handleDoneSigning={() => setVisit(undefined)}
          />
        </View>
      ) : (
        <Welcome onEnter={setVisit} />
      )}
      <LuButton variant="ghost" LeftIconName={logOut} iconSize={24} onPress={signOut} style={styles.leave}>
        BTN_LOGOUT
      </LuButton>
    </SignedOutPage>
  )
}

function Logo() {
  const isLarge = useLgMediaQuery()
  const { data: manifest } = useManifestQuery()
  return (
    <View role="heading" aria-level={1}>
      <UIImage
        source={urlByName(manifest?.icons, 'web_logo')}
        alt={manifest?.app_name}
        width={isLarge ? 456 : 300}
        height={isLarge ? 56 : 37}
      />
    </View>
  )
}

/** Both ways in, until somebody takes one. */
function Welcome({ onEnter }: { onEnter: (visit: Visit) => void }) {
  const styles = useStyles()
  const { data: manifest } = useManifestQuery()
  const { width, height } = useGetScreenDimension()
  const isBeside = useLgMediaQuery() && width > height
  // The staff may renew the code at any time, and nobody touches a waiting kiosk for hours.
  const {
    data: code,
    isError,
    refetch,
  } = useQrCodeQuery(undefined, {
    ...readOnReturn,
    pollingInterval: 60_000,
  })
  const mission = (
    <MediaQueryMd>
      <View style={styles.words}>
        <UIText text="HINT_INSPIRE_CHILDREN_MISSION" size={16} weight="semiBold" color="primary.700" align="center" />
        <UIText text="HINT_ACQUIRE_EACH_CHILD_ESSENTIAL_KNOWLEDGE" color="black60" align="center" />
      </View>
    </MediaQueryMd>
  )

  return (
    <View style={isBeside ? styles.row : styles.column}>
      <View style={[styles.brand, isBeside && { maxWidth: 456 }]}>
        <Logo />
        <MediaQueryMd>
          <UIText
            heading={2}
            size={18}
            weight="bold"
            color="primary.700"
            align="center"
            style={{ textTransform: 'uppercase' }}
          >
            {translate('LABEL_WELCOME_TO_LUMENFOLD', { manifestName: manifest?.app_name ?? '' })}
          </UIText>
        </MediaQueryMd>
        {isBeside && mission}
      </View>
      <View style={[styles.ways, isBeside && styles.card]}>
        <MediaQueryMd>
          <UIText text="HINT_PIN_SIGN_IN_SIGN_OUT" size={isBeside ? 14 : 16} align="center" />
        </MediaQueryMd>
        <DoorCode code={code} isError={isError} retry={refetch} />
        <PinPad onEnter={onEnter} />
      </View>
      {!isBeside && mission}
    </View>
  )
}

function PinPad({ onEnter }: { onEnter: (visit: Visit) => void }) {
  const styles = useStyles()
  const [pin, setPin] = useState('')
  /** The notice that the school doesn't know this PIN. */
  const [refusal, setRefusal] = useState<number>()
  const [findChildren, { isFetching, reset }] = useLazyPinAuthenticationMyChildrenQuery()
  const dispatch = useAppDispatch()

  function takeBackRefusal() {
    if (refusal) toasts.close(refusal)
    setRefusal(undefined)
  }

  function open(children: Student[]) {
    // Of the last family; it has had the time until now to read them.
    toasts.closeOutcomes()
    dispatch(nextPersonIsHere())
    onEnter({ pin, children })
  }

  async function submit() {
    if (pin.length < pinLength || isFetching) return
    takeBackRefusal()
    const { data, error } = await findChildren({ params: { attendance_pin_code: pin } })
    if ((error as Error | undefined)?.name === 'AbortError') return
    // Takes the PIN and its children out of the cache.
    reset()
    if (!error) return data?.children && open(data.children)
    // A school that can't be reached has said nothing about the PIN.
    if (isDenied(error)) setRefusal(showResultToast('error', 'ERROR_INVALID_PIN'))
    else showResultToast('error', 'ERROR_SERVER')
  }

  return (
    <View style={styles.pad}>
      <PinInputField
        code={pin}
        setCode={typed => {
          setPin(typed)
          takeBackRefusal()
          // Whoever types on, be it the next person, has given up what was asked before.
          reset()
        }}
        maxLength={pinLength}
        isRefused={refusal !== undefined}
        onSubmit={submit}
      />
      <LuButton onPress={submit} isDisabled={pin.length < pinLength} isLoading={isFetching}>
        BTN_SUBMIT
      </LuButton>
    </View>
  )
}
