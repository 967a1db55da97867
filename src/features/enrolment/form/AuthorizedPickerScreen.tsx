import { Redirect, useLocalSearchParams } from 'expo-router'
import { useAppDispatch } from '@/core/store/createStore'
import { leadFormActions } from '@/core/store/leadFormSlice'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useParentPathname } from '@/ui/layout/useParentPathname'
import { contactsOfOthers } from '../draft/contactsOfOthers'
import { pickupForm } from '../draft/formNames'
import { useDraft } from '../draft/useDraft'
import { useFormAddress } from '../draft/useFormAddress'
import { withOwnLead } from '../draft/withOwnLead'
import { FormPage } from '../parts/FormPage'
import { AuthorizedPicker } from './AuthorizedPicker'

/** Enters one of the people who may collect the children. */
export default withOwnLead(function AuthorizedPickerScreen() {
  const dispatch = useAppDispatch()
  const router = useExtendedRouter()
  const { hrefTo } = useFormAddress()
  const formPath = useParentPathname(2)
  const list = hrefTo(useParentPathname())
  const { pickerIndex: place } = useLocalSearchParams<{ pickerIndex?: string }>()
  const pickerIndex = Number(place) || 0
  const draft = useDraft()
  const pickup = draft.authorized_pickups[pickerIndex]
  const others = contactsOfOthers(draft, { pickerIndex })

  // Somebody has deleted this person, perhaps in another window.
  if (!pickup) return <Redirect href={list} />
  return (
    <FormPage title="LABEL_AUTHORIZED_PICKER">
      <AuthorizedPicker
        keptAs={pickupForm(draft, pickup)}
        pickerProfile={pickup.basic_profile}
        preExistingEmails={others.emails}
        preExistingPhoneNumbers={others.phones}
        onSubmit={pickerProfile => {
          dispatch(leadFormActions.updatePickerProfileAtIndex({ pickerIndex, pickerProfile }))
          router.push(list)
        }}
        onCancel={() => router.push(hrefTo(formPath))}
      />
    </FormPage>
  )
})
