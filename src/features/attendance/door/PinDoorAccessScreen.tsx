import { Redirect, useLocalSearchParams, useNavigation } from 'expo-router'
import { useEffect } from 'react'
import { changeDoorPin, useDoorPin } from '@/shell/session/doorPin'
import DoorAccessScreen from './DoorAccessScreen'

/** The door for pickup persons without an account, who are known by their PIN alone. It is forgotten with the page. */
export default function PinDoorAccessScreen() {
  const pin = useDoorPin()
  const { pin: ofLink } = useLocalSearchParams<{ pin?: string }>()
  const { setParams } = useNavigation<{ setParams: (params: { pin: undefined }) => void }>()

  // biome-ignore lint/correctness/useExhaustiveDependencies: once it is known, the address loses it
  useEffect(() => {
    if (!ofLink) return
    changeDoorPin(ofLink)
    setParams({ pin: undefined })
  }, [ofLink])
  useEffect(() => () => changeDoorPin(undefined), [])

  if (pin) return <DoorAccessScreen />
  return ofLink ? null : <Redirect href="/pin-login" />
}
