import { Redirect, useLocalSearchParams } from 'expo-router'
import { useState } from 'react'
import { View } from 'react-native'
import { type Camp, type ParticipationDetails, useCampParticipationDetailsQuery, useCampQuery } from '@/core/api/camps'
import { useStudentQuery } from '@/core/api/children'
import { readOnReturn } from '@/core/api/lists'
import { MEAL_SUBSCRIPTION_OPTIONS, type MealSubscriptionType } from '@/core/enums/meals'
import { UserRole } from '@/core/enums/users'
import { written } from '@/core/texts/translate'
import { CampUtils } from '@/core/utils/CampUtils'
import { fullName } from '@/core/utils/fullName'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { PageTitle } from '@/shell/router/PageTitle'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import { LuDangerButton } from '@/ui/basics/LuDangerButton'
import { PageScroll } from '@/ui/basics/PageScroll'
import { UIText } from '@/ui/basics/UIText'
import { LuCheckbox } from '@/ui/choices/LuCheckbox'
import { LuDropdown } from '@/ui/fields/LuDropdown'
import { Unread } from '@/ui/notes/Unread'
import { Person } from '@/ui/people/Person'
import { themed } from '@/ui/theme/theme'
import { campsPage, confirmationPage } from './addresses'
import { CampDetails } from './CampDetails'
import { registrationFor } from './campRules'
import { MealPriceHint } from './MealPriceHint'
import { RegisteredNote } from './RegisteredNote'

const useStyles = themed(theme => ({
  page: { backgroundColor: theme.color('white') },
  column: { alignSelf: 'center', width: '100%', maxWidth: 720 },
  // Keeps its height while the name is on its way.
  child: { minHeight: 40, justifyContent: 'center' },
  actions: { gap: theme.space(4), padding: theme.space(4), paddingTop: 0 },
  buttons: { flexDirection: 'row', gap: theme.space(3) },
  button: { flex: 1 },
}))

/** One camp for one child of a family, with the way to a place in it. */
export default function RegisterCamp() {
  const styles = useStyles()
  const { campId = '', childId = '' } = useLocalSearchParams<{ campId?: string; childId?: string }>()
  const isLinked = campId !== '' && childId !== ''
  const campRead = useCampQuery({ campId }, { ...readOnReturn, skip: !isLinked })
  const placeRead = useCampParticipationDetailsQuery(
    { camp_id: campId, child_id: childId },
    { ...readOnReturn, skip: !isLinked },
  )

  if (!isLinked) return <Redirect href={campsPage} />
  const [camp, place] = [campRead.currentData?.camp, placeRead.currentData]
  if (!camp || !place) return <MissingAnswers reads={[campRead, placeRead]} />
  return (
    <>
      <PageTitle>{written(camp.name)}</PageTitle>
      <PageScroll style={styles.page}>
        <View style={styles.column}>
          <CampDetails camp={camp} childId={childId} place={place.participation_details} />
          <Registration
            // Another camp or child begins without lunch.
            key={`${campId} ${childId}`}
            camp={camp}
            childId={childId}
            details={place.participation_details}
          />
        </View>
      </PageScroll>
    </>
  )
}

/** Whom all below is about. */
function RegisteredChild({ id }: { id: string }) {
  const styles = useStyles()
  const { currentData: child, isError, refetch } = useStudentQuery({ childId: id })
  if (!child && isError) return <Unread text="The child’s name couldn’t be read." retry={refetch} />
  return (
    <View style={styles.child}>
      {child && <Person name={fullName(child.basic_profile)} photo={child.basic_profile.avatar?.url} />}
    </View>
  )
}

type RegistrationProps = { camp: Camp; childId: string; details?: ParticipationDetails }

/** How the child stands; or, as long as there is a seat and the time for it, the way for its parents to register it. */
function Registration({ camp, childId, details }: RegistrationProps) {
  const styles = useStyles()
  const router = useExtendedRouter()
  const isParent = useUserAuthority().userMatchesRole(UserRole.PARENT)
  const [meal, setMeal] = useState(false)
  const [mealType, setMealType] = useState<MealSubscriptionType>()

  if (details?.registered) {
    return (
      <View style={styles.actions}>
        <RegisteredChild id={childId} />
        <RegisteredNote details={details} />
      </View>
    )
  }
  const isClosed = registrationFor(CampUtils.getCampStatus(camp.dates), 'parents') === 'closed'
  if (!isParent || isClosed || !camp.slot_availability) return null

  const order = { campId: camp.ref_id, childId, meal: String(meal) as 'true' | 'false', mealType }
  return (
    <View style={styles.actions}>
      <RegisteredChild id={childId} />
      {camp.including_meal && (
        <>
          <LuCheckbox testID="orderingMealField" value="ordering_meal" isChecked={meal} onChange={setMeal}>
            HINT_ORDER_MEAL_MY_CHILD
          </LuCheckbox>
          <MealPriceHint />
          {meal && (
            <>
              <UIText text="QUEST_SPECIFY_MEAL_PROVISION" weight="semiBold" />
              <LuDropdown
                label="LABEL_CATERED_LUNCH"
                testID="selectMealDropdown"
                items={MEAL_SUBSCRIPTION_OPTIONS}
                value={mealType}
                onChange={setMealType}
              />
            </>
          )}
        </>
      )}
      <View style={styles.buttons}>
        <LuDangerButton testID="cancelBtn" onPress={() => router.push(campsPage)} style={styles.button}>
          LABEL_CANCEL
        </LuDangerButton>
        <LuButton
          variant="outline"
          testID="registerBtn"
          isDisabled={meal && !mealType}
          onPress={() => router.push(confirmationPage({ ...order, registeredId: details?.participation_id }))}
          style={styles.button}
        >
          LABEL_REGISTER
        </LuButton>
      </View>
    </View>
  )
}
