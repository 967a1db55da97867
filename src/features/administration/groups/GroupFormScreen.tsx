import { useLocalSearchParams } from 'expo-router'
import { View } from 'react-native'
import { useGroupQuery } from '@/core/api/groups'
import { latestOf } from '@/core/api/latestOf'
import { readOnReturn } from '@/core/api/lists'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { StaffPage } from '@/shell/pages/StaffPage'
import { useOpeningAnswer } from '@/ui/forms/useOpeningAnswer'
import { AddGroup } from './AddGroup'
import { toValues } from './groupForm'

/** The form of a group: of a new one without `groupId` in the address. */
export default function GroupFormScreen() {
  const { groupId } = useLocalSearchParams<{ groupId?: string }>()
  return (
    <StaffPage title="LABEL_ADDING_GROUP">
      {groupId ? <KnownGroup key={groupId} groupId={groupId} /> : <AddGroup />}
    </StaffPage>
  )
}

/** Nothing can be saved without the record: whoever is missing in the form would be thrown out of the group. */
function KnownGroup({ groupId }: { groupId: string }) {
  const read = useGroupQuery({ groupId }, readOnReturn)
  const opened = useOpeningAnswer(read)
  const latest = () => latestOf(read.refetch(), toValues)
  if (opened) return <AddGroup groupId={groupId} group={read.currentData ?? opened} latest={latest} />
  return (
    <View style={{ minHeight: 420 }}>
      <MissingAnswers reads={[{ ...read, currentData: opened }]} />
    </View>
  )
}
