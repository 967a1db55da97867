import { useCallback, useEffect, useRef, useState } from 'react'
import { AppState, ScrollView, View } from 'react-native'
import { useValidateQrCodeMutation } from '@/core/api/qr'
import { themed } from '@/ui/theme/theme'
import { BarCodeScan } from './BarCodeScan'
import { DoorAccessFooter } from './DoorAccessFooter'
import { DoorAccessSignInSignOutView } from './DoorAccessSignInSignOutView'
import { ScanFrame } from './ScanFrame'
import { useDoorList } from './useDoorList'

const useStyles = themed(theme => ({
  screen: { flex: 1, backgroundColor: theme.color('white') },
  content: { flexGrow: 1, minHeight: 300 },
}))

/** How long a code has to be out of sight before it counts again. */
const outOfSight = 2500

/** The code at the door opens the list of children. */
export function DoorAccess() {
  const styles = useStyles()
  const [step, setStep] = useState<'scan' | 'check' | 'sign'>('scan')
  const [validate] = useValidateQrCodeMutation()
  // The list is read while the school looks at the code.
  const list = useDoorList({ isNeeded: step !== 'scan' })
  // A phone often still points at the code with which its owner has just finished.
  const last = useRef({ code: '', until: 0 })

  // Who puts the phone away leaves the door: a list that stayed would sign children out from home.
  useEffect(() => {
    const phone = AppState.addEventListener('change', state => {
      if (state === 'background') setStep(now => (now === 'sign' ? 'scan' : now))
    })
    return () => phone.remove()
  }, [])

  const scanAgain = useCallback(() => {
    last.current.until = Date.now() + outOfSight
    setStep('scan')
  }, [])

  /** Takes a code, unless it has just been dealt with. */
  function takeCode(code: string) {
    const isSeenAgain = code === last.current.code && Date.now() < last.current.until
    last.current = { code, until: Date.now() + outOfSight }
    if (!isSeenAgain) void handleQrValidation(code)
    return !isSeenAgain
  }

  async function handleQrValidation(code: string) {
    setStep('check')
    const { data } = await validate({ code })
    if (data?.valid) return setStep('sign')
    if (data) return scanAgain()
    // Nobody knows about the code yet: the next look at it asks again, after a breath.
    last.current.code = ''
    setTimeout(() => setStep('scan'), 1000)
  }

  return (
    // Where the window is low, the contact stands below its edge.
    <ScrollView style={styles.screen} contentContainerStyle={{ flexGrow: 1 }}>
      <View style={styles.content}>
        {step === 'scan' && <BarCodeScan onScanQr={takeCode} />}
        {step === 'check' && <ScanFrame camera="waiting" />}
        {step === 'sign' && <DoorAccessSignInSignOutView {...list} onAllSigned={scanAgain} />}
      </View>
      <DoorAccessFooter />
    </ScrollView>
  )
}
