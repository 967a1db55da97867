import { useLocalSearchParams } from 'expo-router'
import { useStudentQuery, useUpdateStudentProfileMutation } from '@/core/api/children'
import { latestOf } from '@/core/api/latestOf'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { useModeExit } from '@/shell/router/useModeExit'
import { Loader } from '@/ui/basics/Loader'
import { EditorPanel } from '@/ui/forms/EditorPanel'
import { EditChildInfo } from './EditChildInfo'

/** Who a child is, to be changed by its parents and by the staff. */
export default function EditStudentProfileScreen({ onCancel }: { onCancel?: () => void }) {
  const { childId } = useLocalSearchParams<{ childId: string }>()
  const { currentData: child, isError, refetch } = useStudentQuery({ childId })
  const [updateStudentProfile] = useUpdateStudentProfileMutation()
  const close = useModeExit(onCancel)

  if (!child) return isError ? <ErrorPanel retry={refetch} /> : <Loader />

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
