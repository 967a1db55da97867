import { View } from 'react-native'
import { useStudentQuery } from '@/core/api/children'
import { useUpdatePrimaryParentMutation } from '@/core/api/users'
import { written } from '@/core/texts/translate'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { Loader } from '@/ui/basics/Loader'
import { RetryButton } from '@/ui/basics/RetryButton'
import { UIText } from '@/ui/basics/UIText'
import { LuDropdown } from '@/ui/fields/LuDropdown'
import { LuField } from '@/ui/fields/LuField'
import { LuModal } from '@/ui/overlays/LuModal'

type ChangeBillingAddressModalProps = {
  isOpen: boolean
  onClose: () => void
  /** The parent in question. */
  userId: string
  /** One of the parent's children: its record names all who could pay. */
  childId?: string
  /** Whether this parent pays now. Then somebody else is to be chosen. */
  value: boolean
  refetch: () => unknown
}

/** Moves the bills of a family to another parent, or to this one. */
export function ChangeBillingAddressModal({
  isOpen,
  onClose,
  userId,
  childId = '',
  value: isPayer,
  refetch,
}: ChangeBillingAddressModalProps) {
  const read = useStudentQuery({ childId }, { skip: !isOpen || !childId })
  const [updatePrimaryParent] = useUpdatePrimaryParentMutation()
  const parents = read.currentData?.parents
  const ownEmail = parents?.find(({ _id }) => _id === userId)?.email
  const others = parents?.flatMap(({ email }) => (email && email !== ownEmail ? email : [])) ?? []

  function save({ email = ownEmail }: { email?: string }) {
    return email ? updatePrimaryParent({ body: { profile: { email, payee: true } } }) : undefined
  }

  return (
    <LuModal<{ email?: string }>
      isOpen={isOpen}
      onClose={onClose}
      headingText="LABEL_CHANGE_BILLING_ADDRESS"
      primaryBtnText="BTN_CHANGE"
      secondaryBtnText="BTN_CANCEL"
      submitDisabled={!parents}
      onSubmit={save}
      refetch={refetch}
    >
      <View style={{ gap: 16 }}>
        <UIText text={isPayer ? 'HINT_SELECT_BILLING_ADDRESS' : 'HINT_CONFIRM_BILLING_ADDRESS'} />
        {/* As high as the field, which is still to come. */}
        <View style={{ minHeight: 68 }}>
          {parents ? (
            isPayer ? (
              <LuField name="email" validate={CommonValidators.required}>
                {input => (
                  <LuDropdown
                    {...input}
                    label="LABEL_EMAIL_ADDRESS"
                    items={others.map(email => ({ name: written(email), value: email }))}
                    emptyListMessage="HINT_ONLY_ONE_PARENT_MESSAGE"
                  />
                )}
              </LuField>
            ) : (
              <UIText weight="semiBold" color="primary.700">
                {ownEmail}
              </UIText>
            )
          ) : read.isError ? (
            <RetryButton onPress={read.refetch} />
          ) : (
            <Loader />
          )}
        </View>
      </View>
    </LuModal>
  )
}
