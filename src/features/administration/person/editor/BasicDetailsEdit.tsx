import { type ReactNode, use, useRef, useState } from 'react'
import { Form } from 'react-final-form'
import { View } from 'react-native'
import { latestOf } from '@/core/api/latestOf'
import { useUpdateUserProfileMutation } from '@/core/api/users'
import { translate } from '@/core/texts/translate'
import { personRights } from '@/features/administration/parts/personRights'
import type { ShownUser } from '@/features/administration/parts/useShownUser'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { PageTopContext } from '@/ui/basics/PageScroll'
import { takeFocus } from '@/ui/basics/takeFocus'
import { UIText } from '@/ui/basics/UIText'
import { useFormSession } from '@/ui/entries/useFormSession'
import { EditorArea } from '@/ui/forms/EditorForm'
import { EditorPanel } from '@/ui/forms/EditorPanel'
import { LuProgressStepIndicator } from '@/ui/layout/LuProgressStepIndicator'
import { EditorStepButtons } from './EditorStepButtons'
import { EmployeeFinancialInfo } from './EmployeeFinancialInfo'
import { GeneralInfo } from './GeneralInfo'
import { NationalityResidenceInfo } from './NationalityResidenceInfo'
import { findFaults, listSteps, type ProfileValues, toErrors, toProfile, toValues } from './profileSteps'

type BasicDetailsEditProps = ShownUser & { onExit: () => void }

const labels = ['LABEL_GENERAL_INFORMATION', 'LABEL_EMPLOYEE_FINANCIAL_INFO', 'LABEL_NATIONAL_RESIDENCY_INFO'] as const

/**
 * The form of a person's profile; that of the staff has three steps. Each save sends all of it, from whatever step. The
 * steps stay in place when they aren't shown, and so does what was typed there.
 */
export function BasicDetailsEdit({ user, refetch, onExit }: BasicDetailsEditProps) {
  const { editsStaffRecord, editsDiscount } = personRights(useUserAuthority(), user)
  const [updateUserProfile] = useUpdateUserProfileMutation()
  const toTop = use(PageTopContext)
  const [step, setStep] = useState(0)
  const hasMoved = useRef(false)

  const steps = listSteps(user.role.name, editsStaffRecord)
  const start = toValues(user.profile, editsDiscount)
  const session = useFormSession<ProfileValues>({
    initialValues: start,
    latest: () => latestOf(refetch(), ({ profile }) => toValues(profile, editsDiscount)),
    keptAs: `details of ${user._id}`,
    onSave: values =>
      updateUserProfile({ userId: user._id, body: { user: { profile_attributes: toProfile(values, user.profile) } } }),
    refetch,
    onSaved() {
      onExit()
      toTop?.()
    },
  })

  const { form, submit, isResumed } = session

  const checkFor = (savedFrom?: number) =>
    form.setConfig('validate', values => toErrors(findFaults(steps, values, start, savedFrom)))
  useState(() => checkFor())

  function save() {
    checkFor(step)
    const [fault] = findFaults(steps, form.getState().values, start, step)
    if (fault) setStep(fault.step)
    return form.submit()
  }

  function cancel() {
    session.isOver = true
    onExit()
  }

  function move(next: number) {
    hasMoved.current = true
    setStep(next)
    toTop?.()
  }

  const label = labels[step]
  return (
    <EditorPanel title="LABEL_BASIC_INFORMATION" hint="HINT_BASIC_INFORMATION_UPDATE_SECTION">
      {editsStaffRecord && <LuProgressStepIndicator labels={labels.map(key => translate(key))} currentStep={step} />}
      <Form<ProfileValues> form={form} onSubmit={submit} subscription={{}}>
        {() => (
          <EditorArea
            onSend={save}
            buttons={<EditorStepButtons step={step} last={steps.length - 1} onMove={move} onCancel={cancel} />}
            isResumed={isResumed}
            style={{ gap: 24 }}
          >
            {editsStaffRecord && (
              // Who works by keyboard goes on with the new step.
              <View key={label} ref={hasMoved.current ? takeFocus : undefined} tabIndex={-1}>
                <UIText text={label} heading={3} size={16} weight="semiBold" />
              </View>
            )}
            <Step isOpen={step === 0}>
              <GeneralInfo user={user} />
            </Step>
            {editsStaffRecord && (
              <>
                <Step isOpen={step === 1}>
                  <EmployeeFinancialInfo editsDiscount={editsDiscount} />
                </Step>
                <Step isOpen={step === 2}>
                  <NationalityResidenceInfo />
                </Step>
              </>
            )}
          </EditorArea>
        )}
      </Form>
    </EditorPanel>
  )
}

const Step = ({ isOpen, children }: { isOpen: boolean; children: ReactNode }) => (
  <View style={isOpen ? { gap: 24 } : { display: 'none' }}>{children}</View>
)
