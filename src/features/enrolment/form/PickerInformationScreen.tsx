import { usePathname } from 'expo-router'
import users from 'lucide/dist/esm/icons/users.mjs'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { LeadPickup } from '@/core/api/leads'
import { useAppDispatch, useAppSelector } from '@/core/store/createStore'
import { leadFormActions, leadFormSelectors } from '@/core/store/leadFormSlice'
import { written } from '@/core/texts/translate'
import { fullName } from '@/core/utils/fullName'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { EntryButtons } from '@/ui/basics/EntryButtons'
import { LuButton } from '@/ui/basics/LuButton'
import { HeaderBanner } from '@/ui/layout/HeaderBanner'
import { IconDisc } from '@/ui/layout/IconFact'
import { StyledCardWrapper } from '@/ui/layout/StyledCardWrapper'
import { useParentPathname } from '@/ui/layout/useParentPathname'
import { DetailNote } from '@/ui/notes/DetailNote'
import { PageButtons } from '@/ui/overlays/PageButtons'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { Person } from '@/ui/people/Person'
import { pickupForm } from '../draft/formNames'
import { useLeadFormStatus } from '../draft/leadFormStatus'
import { useFormAddress } from '../draft/useFormAddress'
import { useForgetTyped } from '../draft/useTypedPages'
import { withOwnLead } from '../draft/withOwnLead'
import { FormPage } from '../parts/FormPage'

/** Who else may collect the children of a family that enrols them. */
export default withOwnLead(function PickerInformationScreen() {
  const dispatch = useAppDispatch()
  const router = useExtendedRouter()
  const path = usePathname()
  const formPath = useParentPathname()
  const { hrefTo } = useFormAddress()
  const draft = useAppSelector(leadFormSelectors.selectLeadForm)
  const pickups = draft.authorized_pickups
  const { authorizedPickersStatus } = useLeadFormStatus()
  const forgetTyped = useForgetTyped()
  const { ask, confirmation } = useConfirmation()

  const isComplete = authorizedPickersStatus === 'complete'
  const open = (pickerIndex: number) => router.push(hrefTo(`${path}/add`, { pickerIndex }))

  function register() {
    dispatch(leadFormActions.addNewPicker())
    open(pickups.length)
  }

  const remove = (i: number, name: string) =>
    ask({
      title: 'pickup',
      about: written(name),
      async write() {
        forgetTyped(pickupForm(draft, pickups[i]!))
        dispatch(leadFormActions.removePickerAtIndex(i))
        return {}
      },
    })

  return (
    <FormPage
      title="LABEL_AUTHORIZED_PICKER"
      banner={<HeaderBanner title="LABEL_AUTHORIZED_PICKER" description="HINT_MORE_AUTHORIZED_PICKER" />}
    >
      <DetailNote description="HINT_REGISTER_PICKER" />
      {pickups.map((pickup, i) => {
        const name = nameOf(pickup, i)
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a person is known by the place in the list alone
          <PickupRow key={i} name={name} relation={pickup.basic_profile.relation}>
            <EntryButtons name={name} onEdit={() => open(i)} onDelete={() => remove(i, name)} />
          </PickupRow>
        )
      })}
      {(isComplete || pickups.length === 0) && (
        <PickupRow name={nameOf(undefined, pickups.length)}>
          <LuButton variant="ghost" size="sm" testID="registerBtn" onPress={register} style={{ minHeight: 44 }}>
            BTN_REGISTER
          </LuButton>
        </PickupRow>
      )}
      <PageButtons>
        <LuButton testID="nextBtn" onPress={() => router.push(hrefTo(formPath))}>
          {isComplete ? 'BTN_NEXT' : 'BTN_SKIP'}
        </LuButton>
      </PageButtons>
      {confirmation}
    </FormPage>
  )
})

const nameOf = (pickup: LeadPickup | undefined, i: number) =>
  (pickup && fullName(pickup.basic_profile)) || `Authorized Pick Up ${i + 1}`

type PickupRowProps = { name: string; relation?: string; children: ReactNode }

const PickupRow = ({ name, relation, children }: PickupRowProps) => (
  <StyledCardWrapper borderColor="black12" style={{ flexWrap: 'wrap', justifyContent: 'flex-end' }}>
    <View style={{ flexGrow: 1, flexShrink: 1, flexBasis: 160 }}>
      <Person name={name} photo={<IconDisc icon={users} />} about={relation || 'Register Authorized Pick Ups'} />
    </View>
    {children}
  </StyledCardWrapper>
)
