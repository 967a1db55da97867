import ban from 'lucide/dist/esm/icons/ban.mjs'
import info from 'lucide/dist/esm/icons/info.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import { useMemo } from 'react'
import { View } from 'react-native'
import {
  type Camp,
  type CampParticipant,
  type CampParticipantFilter,
  useCampParticipantsQuery,
  useCancelCampParticipationMutation,
} from '@/core/api/camps'
import { useAllGroupsQuery } from '@/core/api/groups'
import { readOnReturn } from '@/core/api/lists'
import { PaymentStatus } from '@/core/enums/events'
import { CampParticipantStatus } from '@/core/enums/store'
import { translate, written } from '@/core/texts/translate'
import { afterCancelling } from '@/features/billing-store/parts/afterCancelling'
import { ListAnswer, ListPages } from '@/shell/pages/ListAnswer'
import { useListQuery } from '@/shell/pages/useListQuery'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { PageScroll } from '@/ui/basics/PageScroll'
import { UIText } from '@/ui/basics/UIText'
import { LuTable, type TableColumn } from '@/ui/lists/LuTable'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { ChildRooms } from '@/ui/people/ChildRooms'
import { DietType } from '@/ui/people/DietType'
import { Person } from '@/ui/people/Person'
import { campCosts } from './campRules'
import { ParentDetailsPopover } from './ParentDetailsPopover'

/** Whoever has a place, paid or not. */
const status = [CampParticipantStatus.ACCEPTED, CampParticipantStatus.PENDING]

/** Who takes part in a camp, and the way to cancel that. */
export function RegisteredStudentsListing({ camp }: { camp: Camp }) {
  const { params, changeFilters, pages } = useListQuery<CampParticipantFilter>({
    filters: () => ({ group: [], status }),
  })
  const read = useCampParticipantsQuery({ ...params, camp_id: camp.ref_id }, readOnReturn)
  const { data: groups } = useAllGroupsQuery()
  const mayCancel = useUserAuthority().currentUserHasPermission(['store.camp.cancel_participation'])
  const [cancel] = useCancelCampParticipationMutation()
  const { ask, confirmation } = useConfirmation()

  const columns = useMemo<TableColumn<CampParticipant>[]>(() => {
    const filterItems = groups?.map(({ ref_id, name }) => ({ label: written(name), value: ref_id })) ?? []
    const askToCancel = ({ ref_id, name: childName, meal = false, payment_status }: CampParticipant) =>
      ask({
        icon: ban,
        description: translate('QUEST_CANCEL_PARTICIPATION', { childName }),
        consequence:
          campCosts(camp, { meal, lateFee: false }).total > 0 ? afterCancelling(payment_status, 'staff') : undefined,
        write: () => cancel({ campId: ref_id }),
      })
    return [
      { title: 'LABEL_NAME', width: 200, cell: nameCell },
      {
        title: 'LABEL_GROUP',
        width: 130,
        cell: ({ name, groups = [] }) => <ChildRooms whose={name} rooms={groups} />,
        filter: { key: 'group', title: 'LABEL_AGE_GROUP', filterItems },
      },
      { title: 'LABEL_STATUS', width: 80, cell: paymentCell },
      { title: 'LABEL_MEAL', width: 150, cell: mealCell },
      {
        title: 'LABEL_ACTION',
        width: 80,
        cell: participant => (
          <LuTouchableOpacity
            aria-label={`${translate('LABEL_CANCEL')} ${participant.name}`}
            disabled={!mayCancel}
            onPress={() => askToCancel(participant)}
            style={{ alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44 }}
          >
            <UIText text="LABEL_CANCEL" weight="semiBold" color={mayCancel ? 'error.700' : 'gray.500'} />
          </LuTouchableOpacity>
        ),
      },
    ]
  }, [camp, groups, mayCancel, ask, cancel])

  return (
    <>
      <PageScroll>
        <ListAnswer read={read}>
          {({ camp_participants }) => (
            <LuTable
              label="BTN_REGISTERED_STUDENTS"
              columns={columns}
              data={camp_participants}
              empty="HINT_EMPTYSTATE_CHILDREN_MESSAGE"
              onFilter={(_, group) => changeFilters({ group: group?.length ? group : null })}
            />
          )}
        </ListAnswer>
        <ListPages read={read} {...pages} />
      </PageScroll>
      {confirmation}
    </>
  )
}

const nameCell = ({ name, avatar, guest_child, parent_details = {} }: CampParticipant) => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
    <Person
      size="xs"
      name={name}
      nameLength={22}
      photo={avatar?.url}
      about={
        guest_child ? (
          <UIText text="LABEL_GUEST_CHILD" size={12} color="info.900" />
        ) : (
          <UIText text="LABEL_REGISTERED_CHILD" size={12} color="primary.700" />
        )
      }
    />
    {Object.keys(parent_details).length > 0 && (
      <ParentDetailsPopover
        parentDetails={parent_details}
        trigger={trigger => (
          <LuTouchableOpacity {...trigger} aria-label={`${translate('LABEL_PARENT_DETAILS')}: ${name}`}>
            <LuIcon name={info} color="primary.500" />
          </LuTouchableOpacity>
        )}
      />
    )}
  </View>
)

const paymentCell = ({ payment_status }: CampParticipant) =>
  payment_status === PaymentStatus.PAID ? (
    <UIText text="LABEL_PAID" color="success.700" />
  ) : (
    <UIText text="LABEL_PENDING" color="error.700" />
  )

function mealCell({ meal, meal_type }: CampParticipant) {
  if (!meal) {
    return (
      <View role="img" aria-label={translate('LABEL_NO')}>
        <LuIcon name={x} color="error.500" />
      </View>
    )
  }
  // Somebody eats there, and nobody knows what.
  return meal_type ? <DietType diet={meal_type} /> : <UIText />
}
