import { skipToken } from '@reduxjs/toolkit/query'
import { useMyChildrenQuery } from '@/core/api/children'
import { useEventTypesQuery } from '@/core/api/events'
import { keptFresh } from '@/core/api/lists'
import { ParticipateActivityCard } from '@/features/calendar/parts/ParticipateActivityCard'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { PageTitle } from '@/shell/router/PageTitle'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuEmptyStateView } from '@/ui/basics/LuEmptyStateView'
import { requestAt, typesToRequest } from './requestRules'

/** The events for which a family can ask the school. */
export default function ParticipateActivityScreen() {
  return (
    <>
      <PageTitle>LABEL_REQUEST_EVENT</PageTitle>
      <OfferedTypes />
    </>
  )
}

function OfferedTypes() {
  const parentId = useUserAuthority().currentUser?._id
  const types = useEventTypesQuery(undefined, keptFresh)
  const family = useMyChildrenQuery(parentId ? { parentId } : skipToken)
  const isFamilyMissing = family.isError && !family.currentData

  if (!types.currentData || isFamilyMissing) return <MissingAnswers reads={[types, family]} />

  return (
    <LuEmptyStateView isEmpty={types.currentData.length === 0}>
      <ParticipateActivityCard
        types={typesToRequest(types.currentData, family.currentData?.children)}
        participateAt={requestAt}
      />
    </LuEmptyStateView>
  )
}
