import { useLocalSearchParams } from 'expo-router'
import { useEffect } from 'react'
import { useConfirmEmailMutation } from '@/core/api/session'
import { Notice } from '@/shell/pages/Notice'
import { PageTitle } from '@/shell/router/PageTitle'
import { Loader } from '@/ui/basics/Loader'
import { LuButton } from '@/ui/basics/LuButton'

/** Where the mail leads with which somebody confirms an e-mail address. */
export default function ConfirmEmailScreen() {
  const { checkable = '' } = useLocalSearchParams<{ checkable?: string }>()
  const [confirm, { isSuccess, isError }] = useConfirmEmailMutation()
  useEffect(() => void confirm({ checkable }), [confirm, checkable])

  if (!isSuccess && !isError) return <Loader />
  const title = isSuccess
    ? 'Your email has been successfully confirmed.'
    : 'Your email could not be confirmed right now.'
  return (
    <>
      <PageTitle>{title}</PageTitle>
      <Notice title={title}>
        {isError && <LuButton onPress={() => confirm({ checkable })}>BTN_TRY_AGAIN</LuButton>}
      </Notice>
    </>
  )
}
