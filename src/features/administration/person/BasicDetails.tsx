import { useLocalSearchParams, useRouter } from 'expo-router'
import plus from 'lucide/dist/esm/icons/plus.mjs'
import pen from 'lucide/dist/esm/icons/square-pen.mjs'
import { useRef, useState } from 'react'
import { View } from 'react-native'
import { UserRole } from '@/core/enums/users'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { fullName } from '@/core/utils/fullName'
import { missingEmail, ownEmail } from '@/core/utils/ownEmail'
import { personRights } from '@/features/administration/parts/personRights'
import { listBasics } from '@/features/administration/parts/personRows'
import type { ShownUser } from '@/features/administration/parts/useShownUser'
import { ChildInformationList, listChildDetails } from '@/shell/pages/ChildInformationList'
import { useModeExit } from '@/shell/router/useModeExit'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import { lazyPart } from '@/ui/basics/lazyPart'
import { takeFocus } from '@/ui/basics/takeFocus'
import { UIText } from '@/ui/basics/UIText'
import { InformationRows } from '@/ui/layout/InformationRows'
import { InformationSection, InformationSheet } from '@/ui/layout/InformationSheet'
import { showResultToast } from '@/ui/overlays/toasts'
import { AddChildConfirmationModal } from './AddChildConfirmationModal'
import { BillingSwitch } from './BillingSwitch'
import { RegeneratePin } from './RegeneratePin'
import { StaffSections } from './StaffSections'

// Most visits only read.
const BasicDetailsEdit = lazyPart(() => import('./editor/BasicDetailsEdit').then(module => module.BasicDetailsEdit))

/** What the staff know about a person, as far as that concerns the reader, and what they can do about it. */
export function BasicDetails({ user, refetch }: ShownUser) {
  const router = useRouter()
  const { mode } = useLocalSearchParams<{ mode?: string }>()
  const closeEditor = useModeExit()
  const hasEdited = useRef(false)
  const authority = useUserAuthority()
  /** Nothing until the dialog is opened for the first time. */
  const [isAddingChild, setAddingChild] = useState<boolean>()

  const { isAdminTypeUser: isAdmin, currentUserHasPermission } = authority
  const { seesAll, mayEdit, editsStaffRecord: seesStaffRecord } = personRights(authority, user)
  if (mayEdit && mode === 'edit') {
    hasEdited.current = true
    return <BasicDetailsEdit user={user} refetch={refetch} onExit={closeEditor} />
  }

  const { _id, email, profile, role, children = [] } = user
  const { primary, attendance_pin_code: pin, avatar } = profile
  const isParent = role.name === UserRole.PARENT
  const mayRenewPin = currentUserHasPermission(['token_regeneration.attendance_pin_code'])

  function addChild() {
    if (ownEmail(email)) setAddingChild(true)
    else showResultToast('error', missingEmail(fullName(profile)))
  }

  return (
    <InformationSheet
      actions={
        <>
          {isAdmin && isParent && currentUserHasPermission(['lead.create']) && (
            <LuButton variant="outline" size="sm" LeftIconName={plus} onPress={addChild}>
              BTN_ADD_CHILD
            </LuButton>
          )}
          {mayEdit && (
            <LuButton
              ref={hasEdited.current ? takeFocus : undefined}
              testID="editBtn"
              size="sm"
              LeftIconName={pen}
              onPress={() => router.setParams({ mode: 'edit' })}
            >
              BTN_EDIT
            </LuButton>
          )}
        </>
      }
      aside={
        isParent &&
        children.length > 0 && <ChildInformationList label="LABEL_CHILDREN" childDetails={listChildDetails(children)} />
      }
    >
      <InformationSection title="LABEL_BASIC_INFORMATION">
        <InformationRows
          rows={[
            ...listBasics(user, { seesAll, isAdmin }),
            ...ArrayUtils.returnIf(isAdmin && primary !== undefined, {
              title: 'LABEL_BILLING_ADDRESS',
              value: <BillingSwitch parent={user} isPayer={primary === true} refetch={refetch} />,
            }),
            ...ArrayUtils.returnIf(isAdmin && pin, {
              title: 'LABEL_PIN',
              value: (
                <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
                  <UIText aria-live="polite">{pin}</UIText>
                  {mayRenewPin && <RegeneratePin userId={_id} />}
                </View>
              ),
            }),
          ]}
        />
      </InformationSection>
      {seesStaffRecord && <StaffSections profile={profile} />}
      {isAddingChild !== undefined && (
        <AddChildConfirmationModal
          isOpen={isAddingChild}
          onClose={() => setAddingChild(false)}
          title="LABEL_ADD_CHILD_CONFIRMATION"
          subTitle="QUEST_LEAD_FORM_TO_PARENT"
          parentInfo={{ id: _id, name: fullName(profile), email, profile: avatar?.url ?? '' }}
        />
      )}
    </InformationSheet>
  )
}
