import { RegistrationFormSvg } from '@/illustrations/RegistrationFormSvg'
import { Notice } from '@/shell/pages/Notice'
import { PageTitle } from '@/shell/router/PageTitle'
import { LuButton } from '@/ui/basics/LuButton'

const forms = {
  registration: {
    page: 'LABEL_REGISTRATION_FORM',
    title: 'A registration has been begun on this device',
    consequence: 'whatever the school doesn’t have of it yet will be deleted',
  },
  visit: {
    page: 'LABEL_PRIVATE_TOUR',
    title: 'A booking has been begun on this device',
    consequence: 'what was entered will be deleted',
  },
}

type BegunQuestionProps = {
  form: keyof typeof forms
  onGoOn: () => void
  /** In place of the begun one. */
  other: 'Begin Anew' | 'Open the Other One'
  onOther: () => void
}

/** Asks before what somebody has begun on this device shows, or goes. It tells nothing of the family. */
export function BegunQuestion({ form, onGoOn, other, onOther }: BegunQuestionProps) {
  const { page, title, consequence } = forms[form]
  return (
    <>
      <PageTitle>{page}</PageTitle>
      <Notice
        title={title}
        picture={<RegistrationFormSvg />}
        hint={`Would you like to go on with it? Otherwise, ${consequence}.`}
      >
        <LuButton onPress={onGoOn}>Go On with It</LuButton>
        <LuButton variant="outline" onPress={onOther}>
          {other}
        </LuButton>
      </Notice>
    </>
  )
}
