import { useLocalSearchParams, useRouter } from 'expo-router'
import pen from 'lucide/dist/esm/icons/square-pen.mjs'
import { type Student, useMySiblingsQuery } from '@/core/api/children'
import { readOnReturn } from '@/core/api/lists'
import { fullName } from '@/core/utils/fullName'
import { EditStudentProfileScreen } from '@/features/children/editors/editors'
import { ChildInformationList, listChildDetails } from '@/shell/pages/ChildInformationList'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import { InformationRows } from '@/ui/layout/InformationRows'
import { InformationSection, InformationSheet } from '@/ui/layout/InformationSheet'
import { Unread } from '@/ui/notes/Unread'
import { listDetails, mayEditProfile } from './childTexts'

/** What is known about a child, on a large screen: for its family, and for the staff, who may edit it. */
export function ChildGeneralInfoLarge({ child }: { child: Student }) {
  const router = useRouter()
  const { mode } = useLocalSearchParams<{ mode?: string }>()
  const mayEdit = useUserAuthority().currentUserHasPermission(['school.student.update']) && mayEditProfile(child)

  if (mayEdit && mode === 'edit-profile') return <EditStudentProfileScreen />

  return (
    <InformationSheet
      aside={<Siblings child={child} />}
      actions={
        mayEdit && (
          <LuButton
            testID="editBtn"
            size="sm"
            LeftIconName={pen}
            onPress={() => router.setParams({ mode: 'edit-profile' })}
          >
            BTN_EDIT
          </LuButton>
        )
      }
    >
      <InformationSection title="LABEL_BASIC_INFORMATION">
        <InformationRows rows={listDetails(child)} />
      </InformationSection>
    </InformationSheet>
  )
}

function Siblings({ child }: { child: Student }) {
  const params = { parent_id: child.parents?.[0]?._id }
  const { currentData, isError, refetch } = useMySiblingsQuery({ childId: child._id, params }, readOnReturn)
  if (!currentData) return isError ? <Unread text="The siblings couldn’t be read." retry={refetch} /> : null
  return (
    <ChildInformationList
      label="LABEL_SIBLINGS"
      childDetails={listChildDetails(
        currentData.my_siblings.map(({ _id, basic_profile: profile }) => ({
          _id,
          name: fullName(profile),
          ...profile,
        })),
      )}
    />
  )
}
