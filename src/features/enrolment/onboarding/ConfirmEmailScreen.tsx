import { useLocalSearchParams } from 'expo-router'
import check from 'lucide/dist/esm/icons/circle-check.mjs'
import { useState } from 'react'
import { isDone } from '@/core/api/isRefused'
import { useConfirmEmailMutation } from '@/core/api/session'
import { Notice } from '@/shell/pages/Notice'
import { PageTitle } from '@/shell/router/PageTitle'
import { LuButton } from '@/ui/basics/LuButton'
import { DeleteConfirmationModal } from '@/ui/overlays/DeleteConfirmationModal'

const title = 'LABEL_CONFIRM_YOUR_EMAIL'

/** Where the mail leads with which somebody confirms an e-mail address. */
export default function ConfirmEmailScreen() {
  const { checkable } = useLocalSearchParams<{ checkable?: string }>()
  const [confirmEmail] = useConfirmEmailMutation()
  const [isTold, setTold] = useState(false)
  const [isOver, setOver] = useState(false)

  async function confirm() {
    if (checkable && isDone(await confirmEmail({ checkable }))) setTold(true)
  }

  function leave() {
    setTold(false)
    setOver(true)
    // Browsers close only what a page has opened, and phones have no window.
    globalThis.close?.()
  }

  return (
    <>
      <PageTitle>{title}</PageTitle>
      <Notice title={title} hint={isOver ? 'Your email has been successfully confirmed.' : 'HINT_CONFIRM_EMAIL'}>
        {!isOver && (
          <LuButton variant="outline" onPress={confirm}>
            BTN_CONFIRM_EMAIL
          </LuButton>
        )}
      </Notice>
      <DeleteConfirmationModal
        open={isTold}
        undismissible
        icon={check}
        description="HINT_EMAIL_CONFIRMED"
        btnText={{ primary: 'BTN_OKAY' }}
        primaryBtnColor="primary.500"
        onConfirmedClose={leave}
      />
    </>
  )
}
