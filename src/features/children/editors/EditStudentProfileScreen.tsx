import { useLocalSearchParams } from 'expo-router'
import { useStudentQuery, useUpdateStudentProfileMutation } from '@/core/api/children'
import { latestOf } from '@/core/api/latestOf'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { useModeExit } from '@/shell/router/useModeExit'
import { useReturnToHeading } from '@/shell/router/useReturnToHeading'
import { EditorPanel } from '@/ui/forms/EditorPanel'
import { EditChildInfo } from './EditChildInfo'

/** Who a child is, to be changed by its parents and by the staff. */
export default function EditStudentProfileScreen({ onCancel }: { onCancel?: () => void }) {
  const { childId } = useLocalSearchParams<{ childId: string }>()
  const read = useStudentQuery({ childId })
  const { currentData: child, refetch } = read
  const [updateStudentProfile] = useUpdateStudentProfileMutation()
  const close = useModeExit(onCancel)
  useReturnToHeading()

  if (!child) return <MissingAnswers reads={[read]} />

  return (
    <EditorPanel title="LABEL_BASIC_INFORMATION" hint="HINT_BASIC_INFORMATION_UPDATE_SECTION">
      <EditChildInfo
        key={childId}
        childId={childId}
        keptAs={`profile of ${childId}`}
        childProfile={child.basic_profile}
        latest={() => latestOf(refetch(), ({ basic_profile }) => basic_profile)}
        onSave={basic_profile => updateStudentProfile({ childId, body: { child: { basic_profile } } })}
        refetch={refetch}
        onSaved={close}
        onCancel={close}
      />
    </EditorPanel>
  )
}
