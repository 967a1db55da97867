import { isClosed, isGone } from '@/core/api/isRefused'
import { NotAuthorized } from '@/shell/session/NotAuthorized'
import { Loader } from '@/ui/basics/Loader'
import { ErrorPanel } from './ErrorPanel'
import { GonePanel } from './GonePanel'

type Read<Answer = unknown> = { currentData?: Answer; isError: boolean; error?: unknown; refetch: () => unknown }

/** What a read has of a record, until the school says that the record has gone: others may have deleted it meanwhile. */
export const recordOf = <Answer,>({ currentData, error }: Pick<Read<Answer>, 'currentData' | 'error'>) =>
  isGone(error) ? undefined : currentData

/** Whether it is known what becomes of a read. What failed once stays so while it is tried again. */
export const hasEnded = ({ currentData, error }: Pick<Read, 'currentData' | 'error'>) =>
  currentData !== undefined || error !== undefined

/** Stands in for what needs several answers of the school, until all of them are there. */
export function MissingAnswers({ reads }: { reads: readonly Read[] }) {
  if (reads.some(({ error }) => isGone(error))) return <GonePanel />
  if (reads.some(({ error, currentData }) => isClosed(error) && currentData === undefined)) return <NotAuthorized />
  const failed = reads.filter(({ currentData, isError }) => isError && currentData === undefined)
  if (failed.length === 0) return <Loader />
  return (
    <ErrorPanel
      retry={() => {
        for (const { refetch } of failed) refetch()
      }}
    />
  )
}
