import { useState } from 'react'
import { useLazyValidateEmailConfirmationQuery } from '@/core/api/session'
import { useAppDispatch } from '@/core/store/createStore'
import { leadFormActions } from '@/core/store/leadFormSlice'
import { translate } from '@/core/texts/translate'
import { PageTitle } from '@/shell/router/PageTitle'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { OwnDetailsContext } from '@/ui/fields/ownDetails'
import { useParentPathname } from '@/ui/layout/useParentPathname'
import { addressForm } from '../draft/formNames'
import { hasSecondParent } from '../draft/hasSecondParent'
import { useDraft } from '../draft/useDraft'
import { useFormAddress } from '../draft/useFormAddress'
import { withOwnLead } from '../draft/withOwnLead'
import { FormColumn } from '../parts/FormPage'
import { type AddressStep, openAddressStep } from './addressStep'
import { ChildAddress } from './ChildAddress'
import { parentEmails } from './parentEmails'

/** Where the family lives, and who pays. It counts once each parent has confirmed the own e-mail. */
export default withOwnLead(function ChildAddressScreen() {
  const dispatch = useAppDispatch()
  const router = useExtendedRouter()
  const { hrefTo, isPublic } = useFormAddress()
  const formPath = useParentPathname(2)
  const parentsPath = useParentPathname()
  const draft = useDraft()
  const [askWhetherConfirmed] = useLazyValidateEmailConfirmationQuery()
  const [warning, setWarning] = useState<string>()
  const emails = parentEmails(draft.parents)
  const leave = () => router.push(hrefTo(formPath))

  /** What still keeps the family from going on. */
  async function findObstacle() {
    const unconfirmed: string[] = []
    for (const email of emails) {
      const { data, isError } = await askWhetherConfirmed({ email })
      // What an earlier answer said may have changed since.
      if (isError) return translate('ERROR_CHECK_EMAILS')
      if (!data?.verified) unconfirmed.push(email)
    }
    return unconfirmed.length > 0 ? translate('HINT_UNCONFIRMED_EMAIL', { email: unconfirmed.join(', ') }) : undefined
  }

  async function save(step: AddressStep) {
    const obstacle = await findObstacle()
    setWarning(obstacle)
    if (obstacle) return { error: obstacle }

    const { invoice_email, ...address } = step
    const payer = draft.parents.findIndex(({ basic_profile }) => basic_profile.email === invoice_email)
    dispatch(leadFormActions.updateAddress(address))
    dispatch(leadFormActions.updateInvoiceEmailIndex(payer))
    return { data: null }
  }

  return (
    <FormColumn>
      <PageTitle>LABEL_ADDRESS</PageTitle>
      <OwnDetailsContext value={isPublic}>
        <ChildAddress
          keptAs={addressForm(draft)}
          initialValues={openAddressStep(draft)}
          emails={emails}
          warning={warning}
          onSubmit={save}
          onSubmitted={leave}
          onBack={() => router.push(hrefTo(`${parentsPath}/${hasSecondParent(draft.parents) ? 'add-another' : 'add'}`))}
          onCancel={leave}
        />
      </OwnDetailsContext>
    </FormColumn>
  )
})
