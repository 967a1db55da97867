import { useEmailConfirmationMutation, useLazyValidateEmailConfirmationQuery } from '@/core/api/session'
import { useAppDispatch } from '@/core/store/createStore'
import { emptyParent, leadFormActions } from '@/core/store/leadFormSlice'
import { PageTitle } from '@/shell/router/PageTitle'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { OwnDetailsContext } from '@/ui/fields/ownDetails'
import { useParentPathname } from '@/ui/layout/useParentPathname'
import { contactsOfOthers } from '../draft/contactsOfOthers'
import { parentForm } from '../draft/formNames'
import { hasSecondParent } from '../draft/hasSecondParent'
import { useDraft } from '../draft/useDraft'
import { useFormAddress } from '../draft/useFormAddress'
import { withOwnLead } from '../draft/withOwnLead'
import { FormColumn } from '../parts/FormPage'
import { AddParent, type ParentProfile } from './AddParent'

/** Asks for one of the parents, who then finds a mail to confirm the address by. */
export default withOwnLead(function AddParentScreen({ parentIndex }: { parentIndex: 0 | 1 }) {
  const dispatch = useAppDispatch()
  const router = useExtendedRouter()
  const { hrefTo, isPublic } = useFormAddress()
  const formPath = useParentPathname(2)
  const parentsPath = useParentPathname()
  const draft = useDraft()
  const [askWhetherConfirmed] = useLazyValidateEmailConfirmationQuery()
  const [mailConfirmation] = useEmailConfirmationMutation()

  const isOptional = parentIndex === 1
  const others = contactsOfOthers(draft, { parentIndex })
  const goTo = (page: string) => router.push(hrefTo(`${parentsPath}/${page}`))

  /** What was typed is in the draft from now on, also when no mail can be sent yet. */
  async function store(parentProfile: ParentProfile) {
    dispatch(leadFormActions.updateParentProfileAtIndex({ parentIndex, parentProfile }))
    const { email, first_name, last_name } = parentProfile
    const { data } = await askWhetherConfirmed({ email })
    return data?.verified ? { data } : mailConfirmation({ email, first_name, last_name })
  }

  function skip() {
    dispatch(leadFormActions.removeParentProfileAtIndex({ parentIndex }))
    goTo('address')
  }

  return (
    <FormColumn>
      <PageTitle>LABEL_PARENTAL_INFO</PageTitle>
      <OwnDetailsContext value={isPublic && !isOptional}>
        <AddParent
          keptAs={parentForm(draft, parentIndex)}
          parentProfile={(draft.parents[parentIndex] ?? emptyParent()).basic_profile}
          isOptional={isOptional}
          preExistingEmails={others.emails}
          preExistingPhoneNumbers={others.phones}
          onSubmit={store}
          onSubmitted={() => goTo(!isOptional && hasSecondParent(draft.parents) ? 'add-another' : 'address')}
          onSkip={skip}
          onBack={() => router.push(hrefTo(`${parentsPath}/${isOptional ? 'add' : 'status'}`))}
          onCancel={() => router.push(hrefTo(formPath))}
        />
      </OwnDetailsContext>
    </FormColumn>
  )
})
