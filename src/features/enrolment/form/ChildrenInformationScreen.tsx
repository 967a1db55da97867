import { skipToken } from '@reduxjs/toolkit/query'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useMyChildrenQuery } from '@/core/api/children'
import { UserRole } from '@/core/enums/users'
import { useAppDispatch, useAppSelector } from '@/core/store/createStore'
import { type LeadChild, leadFormActions, leadFormSelectors } from '@/core/store/leadFormSlice'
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
import { UIText } from '@/ui/basics/UIText'
import { HeaderBanner } from '@/ui/layout/HeaderBanner'
import { useParentPathname } from '@/ui/layout/useParentPathname'
import { DetailNote } from '@/ui/notes/DetailNote'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { themed } from '@/ui/theme/theme'
import { FormPage } from '../parts/FormPage'
import { useLeadFormStatus } from '../parts/leadFormStatus'
import { useFormAddress } from '../parts/useFormAddress'
import { withOwnLead } from '../parts/withOwnLead'
import { placeOf } from './childProfile'
import { useChildPages } from './useChildPages'

const useStyles = themed(theme => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(3),
    minHeight: 68,
    paddingVertical: theme.space(3),
    paddingHorizontal: theme.space(4),
    borderWidth: 1,
    borderColor: theme.color('black12'),
    borderRadius: theme.radius.md,
  },
  words: { flex: 1, gap: theme.space(1) },
  next: { alignSelf: 'flex-end', minWidth: 160 },
}))

type ChildrenInformationProps = {
  title?: string
  /** In place of the way back to the form. */
  actionButton?: ReactNode
}

/** The children whom a family enrols, and the way to the next one once all of them have their care. */
export function ChildrenInformation({ title = 'LABEL_CHILD_INFO', actionButton }: ChildrenInformationProps) {
  const styles = useStyles()
  const dispatch = useAppDispatch()
  const router = useExtendedRouter()
  const form = useParentPathname()
  const { hrefTo } = useFormAddress()
  const pages = useChildPages()
  const children = useAppSelector(leadFormSelectors.selectStudents)
  const isComplete = useLeadFormStatus().childrenInfoStatus === 'complete'
  const { currentUser, isAuthenticated, userMatchesRole } = useUserAuthority()
  const isParent = userMatchesRole(UserRole.PARENT)
  const atSchool = useMyChildrenQuery(isParent ? { parentId: currentUser!._id } : skipToken)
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
          const index = placeOf(child, leadFormSelectors.selectStudents(getState()))
          return { data: dispatch(leadFormActions.removeChildAtIndex(index)) }
        }),
    })

  return (
    <FormPage title={title}>
      <HeaderBanner title={title} description="HINT_CHILDREN_INFO" />
      {children.length <= 1 && !isAuthenticated && <DetailNote description="HINT_REGISTER_CHILD" />}
      {children.map((child, i) => {
        const name = nameOf(i, child)
        const { dob, start_date } = child.basic_profile
        const stage = StudentUtils.getChildStage(dob, start_date)
        return (
          <View key={child.creation_id ?? child._id} style={styles.row}>
            <BabySvg />
            <View style={styles.words}>
              <UIText heading={2} weight="semiBold">
                {name}
              </UIText>
              {stage && (
                <UIText size={12} color="black60">
                  {`${stage.stage.toUpperCase()} (${stage.range})`}
                </UIText>
              )}
            </View>
            <EntryButtons
              name={name}
              onEdit={() => router.push(pages.generalOf(i))}
              onDelete={() => askToDelete(child, name)}
            />
          </View>
        )
      })}
      {(isComplete || children.length === 0) && (
        <View style={styles.row}>
          <BabySvg />
          <UIText heading={2} weight="semiBold" style={styles.words}>
            {nameOf(children.length)}
          </UIText>
          <LuButton variant="ghost" size="sm" onPress={register}>
            BTN_REGISTER
          </LuButton>
        </View>
      )}
      {actionButton ?? (
        <LuButton onPress={() => router.push(hrefTo(form))} style={styles.next}>
          BTN_NEXT
        </LuButton>
      )}
      {confirmation}
    </FormPage>
  )
}

export default withOwnLead(() => <ChildrenInformation />)
