import { useIsFocused } from 'expo-router'
import { PageTitle } from '@/shell/router/PageTitle'
import { DoorAccess } from './DoorAccess'

/** Where families sign their children in and out at the school's door. Whoever comes back to it scans anew. */
export default function DoorAccessScreen() {
  return (
    <>
      <PageTitle>LABEL_DOOR_ACCESS</PageTitle>
      {useIsFocused() && <DoorAccess />}
    </>
  )
}
