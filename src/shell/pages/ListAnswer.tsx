import { memo, type ReactNode, useEffect } from 'react'
import { View } from 'react-native'
import type { PageMeta } from '@/core/api/lists'
import { Loader } from '@/ui/basics/Loader'
import { TablePagination } from '@/ui/lists/TablePagination'
import { usePagination } from '@/ui/lists/usePagination'
import { MissingAnswers } from './MissingAnswers'

/** What the hook of a read hands out. */
export type ListRead<Answer> = {
  data?: Answer
  currentData?: Answer
  isError: boolean
  error?: unknown
  refetch: () => unknown
}

/** The answer to show: the last one stays until the next one is there, unless that one failed. */
export const answerOf = <Answer,>({ data, currentData, isError }: ListRead<Answer>) =>
  currentData ?? (isError ? undefined : data)

type ListAnswerProps<Answer> = { read: ListRead<Answer>; children: (answer: Answer) => ReactNode }

/** A list that is loading, that failed, or its rows. Nothing moves while others are on their way. */
export function ListAnswer<Answer>({ read, children }: ListAnswerProps<Answer>) {
  const answer = answerOf(read)
  const isLoading = !read.currentData && !read.isError
  return (
    <View aria-busy={isLoading} style={answer ? undefined : { flexGrow: 1, minHeight: 420 }}>
      {answer ? (
        // The last answer is only looked at: its rows may be those of another day.
        <View style={isLoading && { opacity: 0.4, pointerEvents: 'none' }}>{children(answer)}</View>
      ) : (
        read.isError && <MissingAnswers reads={[read]} />
      )}
      {isLoading && <Loader />}
    </View>
  )
}

type ListPagesProps = {
  read: ListRead<{ meta: PageMeta }>
  page: number
  perPage: number
  onPageChange: (page: number) => void
}

/** The way through the pages of a list, as soon as it is known how many there are. */
export function ListPages({ read, ...pages }: ListPagesProps) {
  const meta = answerOf(read)?.meta
  return meta && <Pages {...pages} total={meta.total} />
}

const Pages = memo(function Pages({
  total,
  page,
  perPage,
  onPageChange,
}: Omit<ListPagesProps, 'read'> & { total: number }) {
  const { beginning, end, lastPage } = usePagination(page, perPage, { total })

  // Whatever stood on the last page may have gone, such as a bill that has been paid.
  useEffect(() => {
    if (lastPage > 0 && page > lastPage) onPageChange(lastPage)
  }, [page, lastPage, onPageChange])

  return (
    <TablePagination
      beginning={beginning}
      end={end}
      totalItems={total}
      handleNextPage={() => onPageChange(page + 1)}
      handlePreviousPage={() => onPageChange(Math.max(page - 1, 1))}
    />
  )
})
