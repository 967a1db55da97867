import { UserMaritalStatus } from '@/core/enums/users'
import { useAppDispatch } from '@/core/store/createStore'
import { leadFormActions } from '@/core/store/leadFormSlice'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useParentPathname } from '@/ui/layout/useParentPathname'
import { parentForm, statusForm } from '../draft/formNames'
import { isTogether } from '../draft/hasSecondParent'
import { useDraft } from '../draft/useDraft'
import { useFormAddress } from '../draft/useFormAddress'
import { useForgetTyped } from '../draft/useTypedPages'
import { withOwnLead } from '../draft/withOwnLead'
import { FormPage } from '../parts/FormPage'
import { ParentInfoStatus } from './ParentInfoStatus'

/** Whether the form will ask for a second parent. */
export default withOwnLead(function ParentInfoStatusScreen() {
  const dispatch = useAppDispatch()
  const router = useExtendedRouter()
  const { hrefTo } = useFormAddress()
  const formPath = useParentPathname(2)
  const parentsPath = useParentPathname()
  const draft = useDraft()
  const forgetTyped = useForgetTyped()
  const stored = draft.parents[0]?.basic_profile.marital_status

  function goOn(status: UserMaritalStatus) {
    if (status !== stored) dispatch(leadFormActions.updateParentMaritalStatus(status))
    if (!isTogether(status)) forgetTyped(parentForm(draft, 1))
    router.push(hrefTo(`${parentsPath}/add`))
  }

  return (
    <FormPage title="LABEL_PARENTAL_INFO">
      <ParentInfoStatus
        keptAs={statusForm(draft)}
        status={stored ?? UserMaritalStatus.MARRIED}
        onSubmit={goOn}
        onCancel={() => router.push(hrefTo(formPath))}
      />
    </FormPage>
  )
})
