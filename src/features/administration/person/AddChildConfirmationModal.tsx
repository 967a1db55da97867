import { useRef } from 'react'
import { View } from 'react-native'
import { useFamilyLead } from '@/core/api/familyLead'
import type { RecaptchaHandle } from '@/core/services/captcha'
import { Recaptcha } from '@/core/services/Recaptcha'
import { UIText } from '@/ui/basics/UIText'
import { LuModal } from '@/ui/overlays/LuModal'
import { showResultToast } from '@/ui/overlays/toasts'
import { UIProfileCard } from '@/ui/people/UIProfileCard'

type AddChildConfirmationModalProps = {
  isOpen: boolean
  onClose: () => void
  /** Both are text keys. */
  title: string
  subTitle: string
  parentInfo: { id: string; name: string; email: string; profile: string }
}

/** Asks before a family is sent the form with which it enrols its next child. */
export function AddChildConfirmationModal({ title, subTitle, parentInfo, ...dialog }: AddChildConfirmationModalProps) {
  const captcha = useRef<RecaptchaHandle>(null)
  const startLead = useFamilyLead()

  async function send() {
    const end = await startLead(captcha.current, parentInfo.id)
    if (end === 'sent') return { data: end }
    // A refusal has been told already.
    if (end !== 'refused') showResultToast('error', 'ERROR_SUBMIT_REGISTRATION_FORM')
    return { error: end }
  }

  return (
    <>
      <LuModal {...dialog} headingText={title} primaryBtnText="BTN_SEND" secondaryBtnText="BTN_CANCEL" onSubmit={send}>
        <View style={{ gap: 16 }}>
          <UIText text={subTitle} />
          <UIProfileCard {...parentInfo} />
        </View>
      </LuModal>
      {/* Outlives the dialog: whoever closes it meanwhile and opens it again finds it as busy as it is. */}
      <Recaptcha ref={captcha} action="addChildren" />
    </>
  )
}
