import { skipToken } from '@reduxjs/toolkit/query'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useMyChildrenQuery } from '@/core/api/children'
import type { LeadChild } from '@/core/api/leads'
import { UserRole } from '@/core/enums/users'
import { useAppDispatch, useAppSelector } from '@/core/store/createStore'
import { leadFormActions, leadFormSelectors } from '@/core/store/leadFormSlice'
import { written } from '@/core/texts/translate'
import { fullName } from '@/core/utils/fullName'
import { NumberUtils } from '@/core/utils/NumberUtils'
import { randomId } from '@/core/utils/randomId'
import { StudentUtils } from '@/core/utils/StudentUtils'
import { BabySvg } from '@/illustrations/BabySvg'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { EntryButtons } from '@/ui/basics/EntryButtons'
import { LuButton } from '@/ui/basics/LuButton'
import { HeaderBanner } from '@/ui/layout/HeaderBanner'
import { StyledCardWrapper } from '@/ui/layout/StyledCardWrapper'
import { useParentPathname } from '@/ui/layout/useParentPathname'
import { DetailNote } from '@/ui/notes/DetailNote'
import { PageButtons } from '@/ui/overlays/PageButtons'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { Person } from '@/ui/people/Person'
import { childForm, healthForm } from '../draft/formNames'
import { useLeadState } from '../draft/LeadButton'
import { useLeadFormStatus } from '../draft/leadFormStatus'
import { useFormAddress } from '../draft/useFormAddress'
import { useForgetTyped } from '../draft/useTypedPages'
import { withOwnLead } from '../draft/withOwnLead'
import { FormPage } from '../parts/FormPage'
import { findChildIndex } from './childProfile'
import { useChildPages } from './useChildPages'

type ChildrenInformationProps = {
  title?: string
  /** In place of the way back to the form, with what is to be read before it is pressed. */
  actionButton?: ReactNode
}

/** The children whom a family enrols, and the way to the next one once all of them have their care. */
export function ChildrenInformation({ title = 'LABEL_CHILD_INFO', actionButton }: ChildrenInformationProps) {
  const dispatch = useAppDispatch()
  const router = useExtendedRouter()
  const form = useParentPathname()
  const { hrefTo } = useFormAddress()
  const pages = useChildPages()
  const draft = useAppSelector(leadFormSelectors.selectLeadForm)
  const children = draft.applicants_attributes
  const { paid } = useLeadState()
  const isComplete = useLeadFormStatus().childrenInfoStatus === 'complete'
  const { currentUser, isAuthenticated, userMatchesRole } = useUserAuthority()
  const isParent = userMatchesRole(UserRole.PARENT)
  const atSchool = useMyChildrenQuery(isParent ? { parentId: currentUser!._id } : skipToken)
  const forgetTyped = useForgetTyped()
  const { ask, confirmation } = useConfirmation()

  // The next child is counted on from them.
  if (isParent && !atSchool.currentData) return <MissingAnswers reads={[atSchool]} />
  const before = atSchool.currentData?.children.length ?? 0
  const nameOf = (i: number, child?: LeadChild) =>
    fullName(child?.basic_profile ?? {}) || `${NumberUtils.formatOrdinalWord(before + i + 1)} Child`

  function register() {
    dispatch(leadFormActions.addNewChild({ creation_id: randomId() }))
    router.push(pages.generalOf(children.length))
  }

  const askToDelete = (child: LeadChild, name: string) =>
    ask({
      title: 'child',
      about: written(name),
      write: () =>
        dispatch(async (_, getState) => {
          // Another window may have taken out one that stood before it.
          const index = findChildIndex(child, leadFormSelectors.selectStudents(getState()))
          forgetTyped(childForm(child), healthForm(child))
          return { data: dispatch(leadFormActions.removeChildAtIndex(index)) }
        }),
    })

  return (
    <FormPage title={title} banner={<HeaderBanner title={title} description="HINT_CHILDREN_INFO" />}>
      {children.length <= 1 && !isAuthenticated && <DetailNote description="HINT_REGISTER_CHILD" />}
      {children.map((child, i) => {
        const name = nameOf(i, child)
        const { dob, start_date } = child.basic_profile
        const stage = StudentUtils.getChildStage(dob, start_date)
        return (
          <ChildRow
            key={child.creation_id ?? child._id}
            name={name}
            about={stage && `${stage.stage.toUpperCase()} (${stage.range})`}
          >
            <EntryButtons
              name={name}
              onEdit={() => router.push(pages.generalOf(i))}
              onDelete={paid.includes(child) ? undefined : () => askToDelete(child, name)}
            />
          </ChildRow>
        )
      })}
      {(isComplete || children.length === 0) && (
        <ChildRow name={nameOf(children.length)}>
          <LuButton variant="ghost" size="sm" onPress={register} style={{ minHeight: 44 }}>
            BTN_REGISTER
          </LuButton>
        </ChildRow>
      )}
      {actionButton ?? (
        <PageButtons>
          <LuButton onPress={() => router.push(hrefTo(form))}>BTN_NEXT</LuButton>
        </PageButtons>
      )}
      {confirmation}
    </FormPage>
  )
}

type ChildRowProps = { name: string; about?: string; children: ReactNode }

const ChildRow = ({ name, about, children }: ChildRowProps) => (
  <StyledCardWrapper borderColor="black12" style={{ flexWrap: 'wrap', justifyContent: 'flex-end' }}>
    <View style={{ flexGrow: 1, flexShrink: 1, flexBasis: 160 }}>
      <Person name={name} photo={<BabySvg />} about={about} />
    </View>
    {children}
  </StyledCardWrapper>
)

export default withOwnLead(() => <ChildrenInformation />)
