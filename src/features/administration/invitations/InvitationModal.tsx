import type { ReactNode } from 'react'
import { View } from 'react-native'
import { type InvitationBody, useUserInvitationMutation } from '@/core/api/users'
import type { UserRole } from '@/core/enums/users'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { NewEmailField } from '@/ui/forms/NewEmailField'
import type { PickedPerson } from '@/ui/forms/PeopleSearchField'
import { CardGrid } from '@/ui/layout/CardGrid'
import { LuModal } from '@/ui/overlays/LuModal'

export type InvitationProps = { isOpen: boolean; onClose: () => void }

/** The form keeps the picked children themselves, as it shows their names. */
type Invitation = Omit<InvitationBody['user'], 'role_name' | 'children'> & { children?: PickedPerson[] }

type InvitationModalProps = InvitationProps & {
  heading: string
  roleName: UserRole
  emailLabel?: string
  initialValues?: Partial<Invitation>
  contentHeight?: number
  /** Short fields, which stand beside those that every invitation has. */
  fields?: ReactNode
  /** What takes a line of its own. */
  children?: ReactNode
}

const { required } = CommonValidators

/** Invites somebody to the school, who then gets a mail and chooses a password. */
export function InvitationModal({
  heading,
  roleName,
  emailLabel = 'LABEL_EMAIL_ADDRESS',
  fields,
  children,
  ...dialog
}: InvitationModalProps) {
  const [userInvitation] = useUserInvitationMutation()

  function invite({ children, ...invitation }: Invitation) {
    const user = { ...invitation, children: children?.map(({ _id }) => _id), role_name: roleName }
    return userInvitation({ body: { user } })
  }

  return (
    <LuModal<Invitation>
      {...dialog}
      headingText={heading}
      primaryBtnText="BTN_ADD"
      secondaryBtnText="BTN_CANCEL"
      onSubmit={invite}
      keptAs={`invitation of ${roleName}`}
    >
      <View style={{ gap: 12 }}>
        <CardGrid columns={{ base: 1, md: 2 }}>
          <LuField name="profile_attributes.first_name" validate={required}>
            {input => <LuInput {...input} label="LABEL_FIRST_NAME" testID="firstNameInput" />}
          </LuField>
          <LuField name="profile_attributes.last_name" validate={required}>
            {input => <LuInput {...input} label="LABEL_LAST_NAME" testID="lastNameInput" />}
          </LuField>
          <NewEmailField name="email" label={emailLabel} />
          {fields}
        </CardGrid>
        {children}
      </View>
    </LuModal>
  )
}
