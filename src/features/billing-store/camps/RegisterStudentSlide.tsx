import tent from 'lucide/dist/esm/icons/tent.mjs'
import { useState } from 'react'
import { Form } from 'react-final-form'
import { type Camp, useCampsQuery, useRegisterForCampMutation, useRegisterGuestUserMutation } from '@/core/api/camps'
import { isDone } from '@/core/api/isRefused'
import { readOnReturn } from '@/core/api/lists'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { useFormSession } from '@/ui/entries/useFormSession'
import { EditorArea } from '@/ui/forms/EditorForm'
import { LuSidePanel } from '@/ui/overlays/LuSidePanel'
import { RegisterStudentForm } from './RegisterStudentForm'
import {
  guestUserBody,
  newParent,
  participationOf,
  questionsOf,
  type RegisterType,
  type RegistrationValues,
} from './registration'

type RegisterStudentSlideProps = { isOpen: boolean; onClose: () => void; registerType: RegisterType }

/** Staff register a child for a camp. Its family gets the bill. */
export function RegisterStudentSlide({ isOpen, ...slide }: RegisterStudentSlideProps) {
  const isGuest = slide.registerType === 'newChildren'
  return (
    <LuSidePanel
      isOpen={isOpen}
      onClose={slide.onClose}
      title={isGuest ? 'LABEL_REGISTER_NEW_CHILDREN_FOR_CAMP' : 'LABEL_REGISTER_STUDENTS_FOR_CAMP'}
      icon={tent}
    >
      <Registration {...slide} />
    </LuSidePanel>
  )
}

const start: RegistrationValues = { parentType: 'newParent', guest_user: newParent }

function Registration({ onClose, registerType }: Omit<RegisterStudentSlideProps, 'isOpen'>) {
  const filter = { group: [] }
  const read = useCampsQuery(
    { query: '', page: 1, per_page: 100, filter, sort_by: { created_at: 'desc' } },
    readOnReturn,
  )
  const camps = read.data?.camps
  const { register, isKnown } = useRegistration(registerType, camps)
  const { form, submit, isResumed } = useFormSession<RegistrationValues>({
    initialValues: start,
    keptAs: `camp for ${registerType}`,
    onSave: register,
    onSaved: onClose,
  })

  if (!camps) return <MissingAnswers reads={[read]} />
  return (
    <Form form={form} onSubmit={submit}>
      {({ values }) => {
        const camp = camps.find(({ ref_id }) => ref_id === values.campId)
        const { isOpen } = questionsOf(camp)
        return (
          <EditorArea
            at="panel"
            isResumed={isResumed}
            submitText="BTN_REGISTER"
            // Nobody can be registered for a camp that is full or has begun.
            buttons={isOpen ? undefined : false}
            onCancel={onClose}
            onSend={() => isOpen && form.submit()}
            style={{ gap: 20 }}
          >
            <RegisterStudentForm registerType={registerType} camps={camps} camp={camp} isKnown={isKnown} />
          </EditorArea>
        )
      }}
    </Form>
  )
}

/** A guest's new parent comes first. What the school has done by the time something fails isn't asked of it again. */
function useRegistration(registerType: RegisterType, camps: Camp[] = []) {
  const [registerForCamp] = useRegisterForCampMutation()
  const [registerGuestUser] = useRegisterGuestUserMutation()
  const [done] = useState<{ parent?: string; id?: string }>({})
  const isKnown = ({ guest_user }: RegistrationValues) =>
    done.parent !== undefined && done.parent === JSON.stringify(guest_user)

  async function register(values: RegistrationValues) {
    const camp = camps.find(({ ref_id }) => ref_id === values.campId)!
    const isNewParent = registerType === 'newChildren' && values.parentType === 'newParent'
    if (isNewParent && !isKnown(values)) {
      const outcome = await registerGuestUser({ body: guestUserBody(values.guest_user!) })
      if (!isDone(outcome)) return outcome
      done.parent = JSON.stringify(values.guest_user)
      done.id = outcome.data?.guest_user_id
    }
    const userId = isNewParent ? done.id : values.user_id
    const body = participationOf(camp, values, registerType === 'newChildren' ? userId : undefined)
    return registerForCamp({ campId: camp.ref_id, body })
  }
  return { register, isKnown }
}
