import type { FormApi } from 'final-form'
import { useRef, useState } from 'react'
import { Form } from 'react-final-form'
import { useFamilyLead } from '@/core/api/familyLead'
import { isDone } from '@/core/api/isRefused'
import { useSendNewLeadEmailMutation } from '@/core/api/leads'
import type { TeacherSummary, User } from '@/core/api/users'
import type { RecaptchaHandle } from '@/core/services/captcha'
import { Recaptcha } from '@/core/services/Recaptcha'
import { translate } from '@/core/texts/translate'
import { factsOf } from '@/core/utils/factsOf'
import { missingEmail } from '@/core/utils/ownEmail'
import type { DialogProps } from '@/shell/frame/modalStack'
import { useFormSession } from '@/ui/entries/useFormSession'
import { EditorArea } from '@/ui/forms/EditorForm'
import { DialogBox } from '@/ui/overlays/DialogBox'
import { showResultToast } from '@/ui/overlays/toasts'
import { UIProfileCard } from '@/ui/people/UIProfileCard'
import { IntakeHints } from './IntakeHints'
import { NewParentEmailAddView } from './NewParentEmailAddView'
import { AdminsSearchView, ParentsSearchView, TeachersSearchView } from './PeopleSearchViews'
import { EmployeeSections, Sections } from './Sections'
import { whenChecked } from './whenChecked'

/** Who is to get a registration form. */
type Choice = {
  parents: User[]
  admins: User[]
  teachers: TeacherSummary[]
  emails: string[]
  /** Typed, but not added yet. It counts all the same. */
  email_address?: string
}

const nobody: Choice = { parents: [], admins: [], teachers: [], emails: [] }

const countOf = ({ email_address, ...lists }: Partial<Choice>) =>
  Object.values(lists).reduce((sum, list) => sum + list.length, email_address ? 1 : 0)

/** Tells also of those who are out of sight. */
function counted(title: string, choice: Partial<Choice>) {
  const count = countOf(choice)
  return count > 0 ? `${translate(title)} (${count})` : title
}

const without = <Entry,>(list: Entry[], done: Entry[]) => list.filter(entry => !done.includes(entry))

/** The place of the section with the typed addresses. */
const newParents = 1

/**
 * Starts the registration of several families at once. The school knows the parents among them: each gets a lead with
 * what it knows. All others are invited to fill in the form.
 */
export default function AddingNewLeadModal({ modal }: DialogProps<'AddingNewLeadModal'>) {
  const captcha = useRef<RecaptchaHandle>(null)
  const startLead = useFamilyLead()
  const [sendNewLeadEmail] = useSendNewLeadEmailMutation()
  const [open, setOpen] = useState(0)
  const close = () => modal.closeModal()

  /** Whoever has got a form leaves the choice: the next press is for the others. */
  async function proceed(choice: Choice, form: FormApi<Choice>) {
    const left = () => form.getState().values
    for (const parent of choice.parents) {
      const { name, email } = factsOf(parent)
      if (!email) {
        showResultToast('error', missingEmail(name))
        continue
      }
      const end = await startLead(captcha.current, parent._id)
      if (end === 'sent') form.change('parents', without(left().parents, [parent]))
      // A refusal has been told already, and says nothing about the next family.
      if (end === 'sent' || end === 'refused') continue
      showResultToast('error', 'ERROR_SUBMIT_REGISTRATION_FORM')
      if (end === 'no token') return { error: end }
      break
    }

    const { admins, teachers, emails, email_address } = choice
    const people = [...teachers, ...admins].map(person => factsOf(person).id)
    const new_lead_users = [...people, ...emails, ...(email_address ? [email_address] : [])]
    if (new_lead_users.length > 0 && isDone(await sendNewLeadEmail({ body: { lead: { new_lead_users } } }))) {
      form.change('teachers', without(left().teachers, teachers))
      form.change('admins', without(left().admins, admins))
      form.change('emails', without(left().emails, emails))
      if (left().email_address === email_address) form.change('email_address', undefined)
    }
    return countOf(left()) === 0 ? { data: 'all' } : { error: 'some are left' }
  }

  const { form, submit, isResumed } = useFormSession<Choice>({
    initialValues: nobody,
    keptAs: 'new leads',
    onSave: proceed,
    onSaved: close,
  })

  async function send() {
    await whenChecked(form)
    await form.submit()
    if (!form.getState().hasValidationErrors) return
    setOpen(newParents)
    // What is folded away can't take the focus.
    await new Promise(requestAnimationFrame)
  }

  return (
    <DialogBox headingText="LABEL_ADDING_NEW_LEAD" onPressCloseIcon={close} fixHeight fixWidth>
      <Form<Choice> form={form} onSubmit={submit}>
        {({ values: { parents, admins, teachers, emails, email_address } }) => (
          <EditorArea
            at="panel"
            isResumed={isResumed}
            submitText="BTN_PROCEED"
            testID="ProceedBtn"
            onCancel={close}
            onSend={send}
          >
            <IntakeHints />
            <Sections
              open={open}
              onOpen={setOpen}
              items={[
                {
                  title: counted('LABEL_EXISTING_PARENTS', { parents }),
                  content: (
                    <>
                      <ParentsSearchView
                        selectedParents={parents}
                        onSelectUser={parent => form.change('parents', [...parents, parent])}
                      />
                      <Chosen people={parents} onChange={rest => form.change('parents', rest)} />
                    </>
                  ),
                },
                {
                  title: counted('LABEL_NEW_PARENTS', { emails, email_address }),
                  content: (
                    <NewParentEmailAddView
                      addedEmails={emails}
                      onAddEmail={change => form.change('emails', change(form.getState().values.emails))}
                    />
                  ),
                },
                {
                  title: counted('LABEL_EMPLOYEE', { admins, teachers }),
                  content: (
                    <EmployeeSections
                      admins={
                        <>
                          <AdminsSearchView
                            selectedAdmins={admins}
                            onSelectUser={admin => form.change('admins', [...admins, admin])}
                          />
                          <Chosen people={admins} onChange={rest => form.change('admins', rest)} />
                        </>
                      }
                      teachers={
                        <>
                          <TeachersSearchView
                            selectedTeachers={teachers}
                            onSelectUser={teacher => form.change('teachers', [...teachers, teacher])}
                          />
                          <Chosen people={teachers} onChange={rest => form.change('teachers', rest)} />
                        </>
                      }
                    />
                  ),
                },
              ]}
            />
          </EditorArea>
        )}
      </Form>
      <Recaptcha ref={captcha} action="newLeadInDraft" />
    </DialogBox>
  )
}

type ChosenProps<Person> = { people: Person[]; onChange: (rest: Person[]) => void }

const Chosen = <Person extends User | TeacherSummary>({ people, onChange }: ChosenProps<Person>) =>
  people.map(person => {
    const { id, name, email, photo } = factsOf(person)
    const remove = () => onChange(without(people, [person]))
    return <UIProfileCard key={id} id={id} name={name} email={email} profile={photo} onDeselect={remove} />
  })
