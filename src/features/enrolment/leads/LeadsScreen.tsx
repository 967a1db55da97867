import { useLocalSearchParams, useRouter } from 'expo-router'
import archive from 'lucide/dist/esm/icons/archive.mjs'
import plus from 'lucide/dist/esm/icons/plus.mjs'
import history from 'lucide/dist/esm/icons/rotate-ccw-clock.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import { useState } from 'react'
import { View } from 'react-native'
import { linked } from '@/features/enrolment/board/useBoardList'
import { SetTourDate } from '@/features/enrolment/tours/SetTourDate'
import { TourList } from '@/features/enrolment/tours/TourList'
import { openModal } from '@/shell/frame/modalStack'
import { PageSheet, StaffPage } from '@/shell/pages/StaffPage'
import { useKept, useKeptState } from '@/shell/router/kept'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { ChipChoice } from '@/ui/choices/ChipChoice'
import { ListBar } from '@/ui/lists/ListBar'
import { themed } from '@/ui/theme/theme'
import { LeadList, leadsKept } from './LeadList'

const views = [
  { value: 'leads', label: 'LABEL_LEAD_CREATED', testID: 'leadCreated', right: 'lead.view' },
  { value: 'tours', label: 'LABEL_TOUR_REQUESTS', testID: 'tourRequests', right: 'tour.view' },
] as const

const useStyles = themed(theme => ({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.space(3),
    padding: theme.space(3),
  },
  switches: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.space(2) },
}))

/**
 * The families that ask for places, and those that would like to see the school first. Each view goes by its own right.
 * The address names the view, and a link also what to search for and which row to mark.
 */
export default function LeadsScreen() {
  const styles = useStyles()
  const router = useRouter()
  const { currentUserHasPermission } = useUserAuthority()
  const address = useLocalSearchParams<{ view?: string; query?: string }>()
  const [query, setQuery] = useKeptState('search', linked(address.query) ?? '')
  const [isArchived, setArchived] = useKeptState('archived', false)
  const [isPast, setPast] = useKeptState('past', false)
  const [, leaveLeads] = useKept(leadsKept)
  const [isPublishing, setPublishing] = useState(false)

  const allowed = views.filter(({ right }) => currentUserHasPermission([right]))
  const view = allowed.find(({ value }) => value === address.view)?.value ?? allowed[0]?.value
  const isOnTours = view === 'tours'

  function changeView(next: string) {
    // The list begins anew after a look at the other one.
    leaveLeads(undefined)
    router.setParams({ view: next })
  }

  return (
    <StaffPage title="LABEL_LEADS" description="HINT_MANAGE_LEADS">
      <ListBar
        placeholder={isOnTours ? 'LABEL_SEARCH_TOURS' : 'LABEL_SEARCH_LEADS'}
        query={query}
        onQueryChange={setQuery}
      >
        {currentUserHasPermission(['lead.update']) && (
          <LuButton LeftIconName={plus} testID="newLeadBtn" onPress={() => openModal('AddingNewLeadModal', {})}>
            BTN_NEW_LEAD
          </LuButton>
        )}
      </ListBar>
      <PageSheet>
        <View style={styles.bar}>
          <ChipChoice items={allowed} value={view!} onChange={changeView} />
          <View style={styles.switches}>
            {isOnTours ? (
              <>
                <Switch text="BTN_PAST_TOURS" icon={history} testID="pastToursBtn" isOn={isPast} onChange={setPast} />
                {currentUserHasPermission(['tour.set_available_date']) && (
                  <LuButton variant="outline" testID="setAvailabilityBtn" onPress={() => setPublishing(true)}>
                    BTN_SET_AVAILABILITY
                  </LuButton>
                )}
              </>
            ) : (
              <Switch
                text="BTN_ARCHIVED"
                icon={archive}
                testID="archivedBtn"
                isOn={isArchived}
                onChange={setArchived}
              />
            )}
          </View>
        </View>
        {view === 'leads' && <LeadList query={query} statusFilter={isArchived ? 'archived' : 'active'} />}
        {isOnTours && <TourList key={String(isPast)} query={query} pastTours={isPast} />}
      </PageSheet>
      {isPublishing && <SetTourDate open onClose={() => setPublishing(false)} />}
    </StaffPage>
  )
}

type SwitchProps = {
  text: string
  icon: IconShape
  testID: string
  isOn: boolean
  onChange: (isOn: boolean) => void
}

const Switch = ({ text, icon, isOn, onChange, testID }: SwitchProps) => (
  <LuButton
    width={160}
    testID={testID}
    variant={isOn ? 'outline' : 'ghost'}
    aria-pressed={isOn}
    LeftIconName={icon}
    endIconName={isOn ? x : undefined}
    onPress={() => onChange(!isOn)}
    // Its words fit beside both icons.
    style={{ paddingHorizontal: 12 }}
  >
    {text}
  </LuButton>
)
