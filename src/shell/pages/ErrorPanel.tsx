import { useEffect, useState } from 'react'
import oops from '@/assets/images/oops.svg'
import { rollbarClient } from '@/core/services/rollbarClient'
import { LuButton } from '@/ui/basics/LuButton'
import { UIImage } from '@/ui/basics/UIImage'
import { Notice } from './Notice'

type ErrorPanelProps = { error?: unknown; retry: () => unknown; retryText?: string }

/** Stands in for a screen that failed, reports the failure once and offers to try again. */
export function ErrorPanel({ error, retry, retryText = 'BTN_TRY_AGAIN' }: ErrorPanelProps) {
  const [reported] = useState(error)
  useEffect(() => {
    if (reported) rollbarClient.error('Gracefully caught by Error Boundary', reported)
  }, [reported])
  return (
    <Notice
      title="LABEL_OOPS_TEXT"
      hint="LABEL_FIXING_ISSUE"
      picture={<UIImage source={oops} width={240} height={180} />}
    >
      <LuButton onPress={retry}>{retryText}</LuButton>
    </Notice>
  )
}

/** What route files hand to the router, which shows it in place of a route that failed. */
export const ErrorBoundary = ({ error, retry }: { error: Error; retry: () => Promise<void> }) => (
  <ErrorPanel error={error} retry={retry} retryText="BTN_GO_BACK" />
)
