import x from 'lucide/dist/esm/icons/x.mjs'
import { useState } from 'react'
import { View } from 'react-native'
import type { TeacherSummary, User } from '@/core/api/users'
import { UserRole } from '@/core/enums/users'
import { nameValue } from '@/core/texts/nameValue'
import { translate } from '@/core/texts/translate'
import { factsOf } from '@/core/utils/factsOf'
import type { DialogProps } from '@/shell/frame/modalStack'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { LuDialog } from '@/ui/overlays/LuDialog'
import { Person } from '@/ui/people/Person'
import { ProfileCardContainer } from '@/ui/people/ProfileCardContainer'
import { IntakeHints } from './IntakeHints'
import { AdminsSearchView, ParentsSearchView, TeachersSearchView } from './PeopleSearchViews'
import { EmployeeSections, Sections } from './Sections'

/** Starts a registration that the office fills in itself, for somebody whom the school knows or for a new family. */
export default function NewLeadModal({ modal }: DialogProps<'NewLeadModal'>) {
  const router = useExtendedRouter()
  const [person, choose] = useState<User | TeacherSummary>()
  const [open, setOpen] = useState(0)
  const close = () => modal.closeModal()

  function proceed() {
    const query = new URLSearchParams({ init: 'true', ...(person && { userId: factsOf(person).id }) })
    router.push(`/leads/form?${query}`)
    close()
  }

  return (
    <LuDialog
      headingText="LABEL_ADDING_NEW_LEAD"
      secondaryBtnText="BTN_CANCEL"
      onPressSecondary={close}
      primaryBtnText="BTN_PROCEED"
      onPressPrimary={proceed}
      onPressCloseIcon={close}
      fixHeight
    >
      <View style={{ gap: 12 }}>
        <IntakeHints />
        {person ? (
          <ChosenPerson person={person} onRemove={() => choose(undefined)} />
        ) : (
          <Sections
            open={open}
            onOpen={setOpen}
            items={[
              { title: 'LABEL_GENERAL', content: <ParentsSearchView onSelectUser={choose} /> },
              {
                title: 'LABEL_EMPLOYEE',
                content: (
                  <EmployeeSections
                    admins={<AdminsSearchView onSelectUser={choose} />}
                    teachers={<TeachersSearchView onSelectUser={choose} />}
                  />
                ),
              },
            ]}
          />
        )}
      </View>
    </LuDialog>
  )
}

function ChosenPerson({ person, onRemove }: { person: User | TeacherSummary; onRemove: () => void }) {
  const { name, photo } = factsOf(person)
  // The list of teachers doesn't say what they are.
  const role = 'role' in person ? person.role.name : UserRole.TEACHER
  return (
    <ProfileCardContainer borderWidth={1} paddingHorizontal={16} paddingVertical={16}>
      <Person name={name} photo={photo} about={nameValue(role)} />
      <LuTouchableOpacity aria-label={`${translate('LABEL_REMOVE')} ${name}`} onPress={onRemove}>
        <LuIcon name={x} size={20} color="error.500" />
      </LuTouchableOpacity>
    </ProfileCardContainer>
  )
}
