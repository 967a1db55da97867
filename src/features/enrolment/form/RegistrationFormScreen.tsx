import { skipToken } from '@reduxjs/toolkit/query'
import { useLocalSearchParams, usePathname } from 'expo-router'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { useUserQuery } from '@/core/api/users'
import { UserRole } from '@/core/enums/users'
import { useAppDispatch, useAppSelector } from '@/core/store/createStore'
import { leadFormActions, leadFormSelectors } from '@/core/store/leadFormSlice'
import { AuthorizePickupSvg } from '@/illustrations/AuthorizePickupSvg'
import { BabyFaceSvg } from '@/illustrations/BabyFaceSvg'
import { ParentInformationSvg } from '@/illustrations/ParentInformationSvg'
import { PaymentCardSvg } from '@/illustrations/PaymentCardSvg'
import { RegistrationFormSvg } from '@/illustrations/RegistrationFormSvg'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useSetParams } from '@/shell/router/useSetParams'
import { LuButton } from '@/ui/basics/LuButton'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { PageButtons } from '@/ui/overlays/PageButtons'
import { themed } from '@/ui/theme/theme'
import { LeadButton, UnfinishedChild, UnsentChanges, useLeadState } from '../draft/LeadButton'
import { gradeChildren, useLeadFormStatus } from '../draft/leadFormStatus'
import { useFormAddress } from '../draft/useFormAddress'
import { useSendLead } from '../draft/useSendLead'
import { useUpdateLeadFormWithFamilyTree } from '../draft/useUpdateLeadFormWithFamilyTree'
import { withOwnLead } from '../draft/withOwnLead'
import { FormPage } from '../parts/FormPage'
import { leadOf, parentOfStaff } from './leadOf'
import { SectionCard, SectionLink, SectionList } from './SectionCard'
import { StaffDiscountCodeModal } from './StaffDiscountCodeModal'

const useStyles = themed(theme => ({
  head: { alignItems: 'center', gap: theme.space(1) },
  discount: { alignSelf: 'flex-end', minHeight: 44, justifyContent: 'center' },
}))

/** What keeps the form from being sent. */
function missingOf(isKnown: boolean, { childrenInfoStatus, parentInfoStatus }: ReturnType<typeof useLeadFormStatus>) {
  if (isKnown) return 'This opens once the children have a tick.'
  return childrenInfoStatus === 'complete' && parentInfoStatus === 'complete'
    ? 'Please complete or delete the unfinished pickup person.'
    : 'This opens once parents and children have a tick.'
}

/**
 * The registration of a family: its sections, and the way to the school. Families go on from here to the payment; for
 * those who phone, the office fills it in.
 */
export default withOwnLead(function RegistrationFormScreen() {
  const styles = useStyles()
  const dispatch = useAppDispatch()
  const path = usePathname()
  const router = useExtendedRouter()
  const { isPublic, hrefTo } = useFormAddress()
  const draft = useAppSelector(leadFormSelectors.selectLeadForm)
  const { places } = useLeadState()
  const status = useLeadFormStatus(places)
  const { childrenInfoStatus, parentInfoStatus, authorizedPickersStatus, paymentReviewStatus } = status
  const { sendLead, dialogs } = useSendLead('submitLeadForm', whole => ({ ...leadOf(whole), public: isPublic }))
  const [isDiscountOpen, setDiscountOpen] = useState(false)
  const { isKnown, missing } = useFamilyToEnrol(isPublic)

  const isReady = isKnown ? gradeChildren(places) === 'complete' : paymentReviewStatus === 'empty'
  if (missing.length > 0) return <MissingAnswers reads={missing} />

  async function save() {
    if (!(await sendLead())) return
    // What has been saved isn't offered again.
    dispatch(leadFormActions.leadDone())
    router.push('/leads')
  }

  return (
    <FormPage title="LABEL_REGISTRATION_FORM">
      <View style={styles.head}>
        <RegistrationFormSvg />
        <UIText text="LABEL_REGISTRATION_FORM" heading={1} size={24} weight="bold" color="primary.700" align="center" />
        <UIText text="HINT_REGISTRATION" size={12} color="black60" align="center" />
      </View>
      <LuTouchableOpacity onPress={() => setDiscountOpen(true)} style={styles.discount}>
        <UIText weight="semiBold" color="primary.700" align="right">
          {draft.discount_code
            ? `Applied Code: ${draft.discount_code} (${draft.discount_type}% off on tuition fees)`
            : 'Apply Staff Benefits'}
        </UIText>
      </LuTouchableOpacity>
      <SectionList isJoined={isPublic}>
        {!isKnown && (
          <SectionLink
            Picture={ParentInformationSvg}
            title="LABEL_PARENTAL_INFO"
            people={draft.parents}
            status={parentInfoStatus}
            href={hrefTo(`${path}/parents/status`)}
          />
        )}
        <SectionLink
          Picture={BabyFaceSvg}
          title="LABEL_CHILD_INFO"
          people={draft.applicants_attributes}
          status={childrenInfoStatus}
          href={hrefTo(`${path}/children`)}
        />
        {!isKnown && (
          <SectionLink
            Picture={AuthorizePickupSvg}
            title="LABEL_PICKUPS"
            people={draft.authorized_pickups}
            status={authorizedPickersStatus}
            href={hrefTo(`${path}/pickups`)}
          />
        )}
        {isPublic && (
          <SectionCard Picture={PaymentCardSvg} title="LABEL_PAYMENT_REVIEW">
            <LeadButton
              size="sm"
              isReady={isReady}
              send={sendLead}
              onPay={leadId => router.push(hrefTo(`${path}/review`, { leadId }))}
            />
          </SectionCard>
        )}
      </SectionList>
      <UnfinishedChild />
      {isPublic && <UnsentChanges />}
      {!isReady && (
        <UIText size={12} color="black60" align="right">
          {missingOf(isKnown, status)}
        </UIText>
      )}
      {!isPublic && (
        <PageButtons>
          <LuButton variant="outline" onPress={() => router.push('/leads')}>
            BTN_CANCEL
          </LuButton>
          <LuButton isDisabled={!isReady} onPress={save}>
            {draft._id ? 'BTN_UPDATE_LEAD' : 'BTN_CREATE_LEAD'}
          </LuButton>
        </PageButtons>
      )}
      <StaffDiscountCodeModal isOpen={isDiscountOpen} onClose={() => setDiscountOpen(false)} />
      {dialogs}
    </FormPage>
  )
})

/**
 * Whether the school knows the family already, and what is still to be read of the person for whom the office has opened
 * the form. The draft takes both over from the address: whoever goes on with it by another one finds the same form, and
 * the way back to this page brings no family into the form of the next.
 */
function useFamilyToEnrol(isPublic: boolean) {
  const dispatch = useAppDispatch()
  const setParams = useSetParams<{ userId: undefined }>()
  const { userId, existing_user } = useLocalSearchParams<{ userId?: string; existing_user?: string }>()
  const userRead = useUserQuery(!isPublic && userId ? userId : skipToken)
  const user = userRead.currentData
  const isParent = user?.role.name === UserRole.PARENT
  const familyRead = useUpdateLeadFormWithFamilyTree(isParent ? user._id : undefined)

  // A colleague's own record fills in the first parent, as long as nobody stands there.
  const { _id, parents, is_known } = useAppSelector(leadFormSelectors.selectLeadForm)
  const { first_name, last_name, email } = parents[0]?.basic_profile ?? {}
  const isBlank = !_id && !first_name && !last_name && !email
  useEffect(() => {
    if (!user || isParent || !isBlank) return
    const { discount_code, discount_type } = user.profile
    dispatch(leadFormActions.upsertLeadForm({ parents: [parentOfStaff(user.profile)], discount_code, discount_type }))
  }, [dispatch, user, isParent, isBlank])

  const isKnown = familyRead.isFilled || existing_user === 'true'
  const isTakenOver = isKnown && !isBlank
  useEffect(() => {
    if (isTakenOver) dispatch(leadFormActions.upsertLeadForm({ is_known: true }))
  }, [dispatch, isTakenOver])
  const isFilled = user !== undefined && (familyRead.isFilled || !isParent)
  useEffect(() => {
    if (isFilled) setParams({ userId: undefined })
  }, [isFilled, setParams])

  return {
    isKnown: isKnown || is_known === true,
    missing: [
      ...(userId && !isPublic && !user ? [userRead] : []),
      ...(isParent && !familyRead.isFilled ? [{ ...familyRead, currentData: undefined }] : []),
    ],
  }
}
