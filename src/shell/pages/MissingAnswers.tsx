import { Loader } from '@/ui/basics/Loader'
import { ErrorPanel } from './ErrorPanel'

type Read = { currentData?: unknown; isError: boolean; refetch: () => unknown }

/** Stands in for what needs several answers of the school, until all of them are there. */
export function MissingAnswers({ reads }: { reads: readonly Read[] }) {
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
