import ban from 'lucide/dist/esm/icons/ban.mjs'
import { type ReactNode, useCallback, useState } from 'react'
import { RefreshControl, View } from 'react-native'
import type { ExtraCareRequest, ExtraCareRequests } from '@/core/api/extraCare'
import type { WriteOutcome } from '@/core/api/isRefused'
import { ExtraCareRequestState } from '@/core/enums/store'
import { UserRole } from '@/core/enums/users'
import { DateUtils } from '@/core/utils/DateUtils'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { answerOf, type ListRead } from '@/shell/pages/ListAnswer'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { Loader } from '@/ui/basics/Loader'
import { UIText } from '@/ui/basics/UIText'
import { useToday } from '@/ui/basics/useToday'
import { LuList } from '@/ui/lists/LuList'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { useResponsiveValue } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { ExtraCareRequestActionSheet, ExtraCareRequestCard } from './ExtraCareRequestCard'
import { canBeChanged } from './extraCareRules'

/** What a family's list asks for: all that is still wanted, in the order in which it was asked for. */
export const ownRequests = {
  query: '',
  page: 1,
  per_page: 500,
  filter: { state: ExtraCareRequestState.ACTIVE },
  sort_by: { created_at: 'asc' },
}

type OwnCareRequestsProps = {
  read: ListRead<ExtraCareRequests> & { isFetching: boolean }
  /** Texts are keys: the heading, what stands above an empty list, and what in it. */
  title?: string
  hintWithout: string
  empty: string
  /** Asked before a request is cancelled. */
  question: string
  /** What else that would mean. */
  consequence?: (request: ExtraCareRequest) => string | undefined
  onCancel: (request: ExtraCareRequest) => PromiseLike<WriteOutcome>
  /** The dialog in which a request is changed. */
  children: (request: ExtraCareRequest, close: () => void) => ReactNode
}

const useStyles = themed(theme => ({
  page: { flex: 1, backgroundColor: theme.color('white') },
  top: { gap: theme.space(2), padding: theme.space(4) },
}))

/**
 * The extra days, or the extra hours, of a family's children. Until the evening before, the parents can move or cancel
 * them.
 */
export function OwnCareRequests({
  read,
  title,
  hintWithout,
  empty,
  question,
  consequence,
  onCancel,
  children: renderEditor,
}: OwnCareRequestsProps) {
  const styles = useStyles()
  const today = useToday()
  const isParent = useUserAuthority().userMatchesRole(UserRole.PARENT)
  const columns = useResponsiveValue({ base: 1, md: 2, xl: 3 })
  const [{ request: selected, step }, go] = useState<{ request?: ExtraCareRequest; step?: 'actions' | 'editor' }>({})
  const { ask, confirmation } = useConfirmation()
  const answer = answerOf(read)

  const select = useCallback((request: ExtraCareRequest) => go({ request, step: 'actions' }), [])
  const close = () => go({})

  function cancel(request: ExtraCareRequest) {
    go({ request })
    const about = `${request.child_details.name}, ${DateUtils.formatDate(request.date)}`
    const more = { about, consequence: consequence?.(request) }
    ask({ description: question, icon: ban, ...more, write: () => onCancel(request) })
  }

  if (!answer) return read.isError ? <ErrorPanel retry={read.refetch} /> : <Loader />
  return (
    <View style={styles.page}>
      <LuList
        data={answer.requests}
        columns={columns}
        header={
          <View style={styles.top}>
            {title && <UIText text={title} heading={1} size={18} weight="semiBold" />}
            <UIText
              text={answer.requests.length > 0 ? 'HINT_PARENT_EXTRA_HOUR_REQUESTS' : hintWithout}
              color="black60"
            />
          </View>
        }
        empty={empty}
        refreshControl={<RefreshControl refreshing={read.isFetching} onRefresh={() => void read.refetch()} />}
      >
        {request => (
          <ExtraCareRequestCard
            request={request}
            isSelected={request._id === selected?._id && (step || confirmation) !== undefined}
            isFixed={!isParent || !canBeChanged(request, today)}
            onPressAction={select}
          />
        )}
      </LuList>
      {selected && step === 'actions' && (
        <ExtraCareRequestActionSheet
          onClose={close}
          onEditRequest={() => go({ request: selected, step: 'editor' })}
          onCancelRequest={() => cancel(selected)}
        />
      )}
      {selected && step === 'editor' && renderEditor(selected, close)}
      {confirmation}
    </View>
  )
}
