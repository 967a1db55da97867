import { useEffect, useState } from 'react'
import { useAppSelector } from '@/core/store/createStore'
import { isBegun, leadFormSelectors } from '@/core/store/leadFormSlice'
import { RegistrationFormSvg } from '@/illustrations/RegistrationFormSvg'
import { Notice } from '@/shell/pages/Notice'
import { PageTitle } from '@/shell/router/PageTitle'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'

const key = 'registration'

/** The draft on which a visitor works here. Browsers remember it for the tab, also when the page is loaded again. */
let own: string | null = null
try {
  own = globalThis.sessionStorage?.getItem(key) ?? null
} catch {
  // Some people let no page store anything.
}

function makeOwn(draft: string) {
  own = draft
  try {
    globalThis.sessionStorage?.setItem(key, draft)
  } catch {}
}

/**
 * Whether the draft may be that of an earlier visitor: without an account, a new tab or start of the app can't tell. It
 * is one's own by the link to its lead, or once somebody has said so.
 */
export function useStrangeDraft(leadId?: string) {
  const { isAuthenticated } = useUserAuthority()
  const draft = useAppSelector(leadFormSelectors.selectLeadForm)
  const { _id, creation_id } = draft
  const [claimed, claim] = useState<string>()
  const isOwn = creation_id === own || creation_id === claimed || (_id !== undefined && _id === leadId)
  const isStrange = isAuthenticated === false && !isOwn && isBegun(draft)

  useEffect(() => {
    if (isAuthenticated === false && !isStrange) makeOwn(creation_id)
  }, [isAuthenticated, isStrange, creation_id])
  return { isStrange, claim: () => claim(creation_id) }
}

type BegunQuestionProps = {
  onGoOn: () => void
  /** In place of the begun registration. */
  other: 'Begin Anew' | 'Open the Other One'
  onOther: () => void
}

/** Asks before a registration that somebody has begun on this device shows, or goes. It tells nothing of the family. */
export const BegunQuestion = ({ onGoOn, other, onOther }: BegunQuestionProps) => (
  <>
    <PageTitle>LABEL_REGISTRATION_FORM</PageTitle>
    <Notice
      title="A registration has been begun on this device"
      picture={<RegistrationFormSvg />}
      hint="Would you like to go on with it? Otherwise, whatever the school doesn’t have of it yet will be deleted."
    >
      <LuButton onPress={onGoOn}>Go On with It</LuButton>
      <LuButton variant="outline" onPress={onOther}>
        {other}
      </LuButton>
    </Notice>
  </>
)
