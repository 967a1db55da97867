import { useLocalSearchParams, useRouter } from 'expo-router'
import pen from 'lucide/dist/esm/icons/square-pen.mjs'
import { View } from 'react-native'
import { type Student, useMySiblingsQuery } from '@/core/api/children'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { fullName } from '@/core/utils/fullName'
import { EditStudentProfileScreen } from '@/features/children/editors/editors'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { InformationRows } from '@/ui/layout/InformationRows'
import { themed } from '@/ui/theme/theme'
import { ChildInformationList } from './ChildInformationList'
import { birthAndAge, listDetails, mayEditProfile } from './childTexts'

const useStyles = themed(theme => ({
  panel: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: theme.space(8),
    padding: theme.space(6),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
    ...theme.shadow(1),
  },
  child: { flexGrow: 2, flexBasis: 480, gap: theme.space(5) },
  siblings: { flexGrow: 1, flexBasis: 280 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: theme.space(4) },
  strip: {
    paddingHorizontal: theme.space(4),
    paddingVertical: theme.space(3),
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('blueLight'),
  },
  rows: { paddingHorizontal: theme.space(4) },
}))

/** What is known about a child, on a large screen: for its family, and for the staff, who may edit it. */
export function ChildGeneralInfoLarge({ child }: { child: Student }) {
  const styles = useStyles()
  const router = useRouter()
  const { mode } = useLocalSearchParams<{ mode?: string }>()
  const mayEdit = useUserAuthority().currentUserHasPermission(['school.student.update']) && mayEditProfile(child)

  if (mayEdit && mode === 'edit-profile') return <EditStudentProfileScreen />

  return (
    <View style={styles.panel}>
      <View style={styles.child}>
        <View style={styles.header}>
          <View style={{ flexShrink: 1, gap: 4 }}>
            <UIText text="LABEL_BASIC_INFORMATION" heading={2} size={18} weight="semiBold" />
            <UIText text="HINT_BASIC_INFORMATION_UPDATE_SECTION" size={12} color="black60" />
          </View>
          {mayEdit && (
            <LuButton
              testID="editBtn"
              size="sm"
              LeftIconName={pen}
              onPress={() => router.setParams({ mode: 'edit-profile' })}
            >
              BTN_EDIT
            </LuButton>
          )}
        </View>
        <View style={styles.strip}>
          <UIText text="LABEL_BASIC_INFORMATION" weight="semiBold" />
        </View>
        <View style={styles.rows}>
          <InformationRows rows={listDetails(child)} />
        </View>
      </View>
      <View style={styles.siblings}>
        <Siblings child={child} />
      </View>
    </View>
  )
}

function Siblings({ child }: { child: Student }) {
  const params = { parent_id: child.parents?.[0]?._id }
  const siblings = useMySiblingsQuery({ childId: child._id, params }).currentData?.my_siblings
  if (!siblings) return null
  return (
    <ChildInformationList
      label="LABEL_SIBLINGS"
      childDetails={siblings.map(({ _id, basic_profile: profile }) => ({
        id: _id,
        name: fullName(profile),
        description: ArrayUtils.joinTruthyStrings([profile.stage, birthAndAge(profile.dob)], ', '),
      }))}
    />
  )
}
