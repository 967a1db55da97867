/*
 * Shows a family the camps for one child in one to three columns, each card linking to the
 * registration for that camp and child. A single query brings the camps, while every card reads
 * the child's standing by itself. Pulling down therefore invalidates the `Camp` tag instead of
 * repeating just the one query.
 */
import { RefreshControl, View } from 'react-native'
import { baseApi } from '@/core/api/baseApi'
import { useCampsQuery } from '@/core/api/camps'
import { readOnReturn } from '@/core/api/lists'
import { useAppDispatch } from '@/core/store/createStore'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { answerOf } from '@/shell/pages/ListAnswer'
import { Loader } from '@/ui/basics/Loader'
import { LuList } from '@/ui/lists/LuList'
import { useResponsiveValue } from '@/ui/theme/responsive'
import { registrationPage } from './addresses'
import { FamilyCampCard } from './CampCard'

/** The camps that are offered to one child, the newest first. */
export function MyCampListing({ selectedChildId }: { selectedChildId: string }) {
  const dispatch = useAppDispatch()
  const columns = useResponsiveValue({ base: 1, md: 2, xl: 3 })
  // The child narrows the list; the empty `group` adds no choice of groups to that.
  const filter = { child_id: selectedChildId, group: [] }
  // Asks for one page of up to 100 camps; the list has no control for further pages.
  const read = useCampsQuery(
    { query: '', page: 1, per_page: 100, filter, sort_by: { created_at: 'desc' } },
    readOnReturn,
  )
  const answer = answerOf(read)
  // An answer goes before an error: the error panel needs both a failed read and nothing to show.
  // Without either, the loader stands in.
  if (!answer) return read.isError ? <ErrorPanel retry={read.refetch} /> : <Loader />
  return (
    <LuList
      data={answer.camps}
      columns={columns}
      // Reads anew how the child stands in each camp, too.
      refreshControl={
        <RefreshControl refreshing={false} onRefresh={() => void dispatch(baseApi.util.invalidateTags(['Camp']))} />
      }
      contentContainerStyle={{ paddingHorizontal: 10, paddingBottom: 16 }}
    >
      {camp => (
        <View style={{ flexGrow: 1, padding: 6 }}>
          <FamilyCampCard
            camp={camp}
            childId={selectedChildId}
            href={registrationPage({ campId: camp.ref_id, childId: selectedChildId })}
          />
        </View>
      )}
    </LuList>
  )
}
