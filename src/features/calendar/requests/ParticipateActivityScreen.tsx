import { skipToken } from '@reduxjs/toolkit/query'
import { View } from 'react-native'
import { useMyChildrenQuery } from '@/core/api/children'
import { useEventTypesQuery } from '@/core/api/events'
import { readOnReturn } from '@/core/api/lists'
import { ParticipateActivityCard } from '@/features/calendar/parts/ParticipateActivityCard'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { PageTitle } from '@/shell/router/PageTitle'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuEmptyStateView } from '@/ui/basics/LuEmptyStateView'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'
import { requestAt, typesToRequest } from './requestRules'

const useStyles = themed(theme => ({
  page: { flex: 1, backgroundColor: theme.color('white') },
  title: { paddingHorizontal: theme.space(4), paddingTop: theme.space(4) },
}))

/** The events for which a family can ask the school. */
export default function ParticipateActivityScreen() {
  const styles = useStyles()
  return (
    <View style={styles.page}>
      <PageTitle>LABEL_REQUEST_EVENT</PageTitle>
      <UIText heading={1} text="What would you like to ask for?" size={18} weight="semiBold" style={styles.title} />
      <OfferedTypes />
    </View>
  )
}

function OfferedTypes() {
  const parentId = useUserAuthority().currentUser?._id
  const types = useEventTypesQuery(undefined, readOnReturn)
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
