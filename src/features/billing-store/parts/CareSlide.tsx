import arrowLeft from 'lucide/dist/esm/icons/arrow-left.mjs'
import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import store from 'lucide/dist/esm/icons/store.mjs'
import { type ReactNode, useState } from 'react'
import { Form } from 'react-final-form'
import { View } from 'react-native'
import type { ExtraCareRequest } from '@/core/api/extraCare'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { FormArea } from '@/ui/entries/FormArea'
import type { FormWrite } from '@/ui/entries/formSession'
import { KeptHint } from '@/ui/entries/KeptHint'
import { SendButton } from '@/ui/entries/SendButton'
import { useFormSession } from '@/ui/entries/useFormSession'
import { LuSidePanel } from '@/ui/overlays/LuSidePanel'
import { OverlayBody } from '@/ui/overlays/OverlayBody'
import { OverlayFooter } from '@/ui/overlays/OverlayFooter'
import { themed } from '@/ui/theme/theme'
import { CareStudentField, type CareValues, enteredCare } from './careForm'
import { StoreHint } from './StoreHint'

type CareSlideProps = {
  /** Texts are keys: of the panel while the child is chosen, above the button that goes on, and above the picker. */
  title: string
  pickHeading: string
  pickHint: string
  picker: ReactNode
  /** What else there is to know about the child that has been chosen. */
  children?: ReactNode
  /** One that is changed. Its child stays, so that only the picker is left. */
  request?: ExtraCareRequest
  onSave: FormWrite<CareValues>['onSave']
  onClose: () => void
}

const useStyles = themed(theme => ({
  body: { gap: theme.space(6), padding: theme.space(6) },
  section: { gap: theme.space(3) },
}))

/** The staff arrange care for a child: first they find the child, then they pick its days. */
export function CareSlide({ title, request, onClose, onSave, ...steps }: CareSlideProps) {
  const styles = useStyles()
  const [isPicking, setPicking] = useState(request !== undefined)
  const [entered] = useState(() => enteredCare(request?.date))
  const { form, submit, isResumed } = useFormSession<CareValues>({
    initialValues: request && startFrom(request),
    keptAs: `${title} ${request?._id ?? ''}`,
    onSave(values, form) {
      if (isPicking) return onSave?.(values, form)
      setPicking(true)
    },
    onSaved: onClose,
  })
  const canGoBack = isPicking && !request
  const goBack = () => setPicking(false)

  return (
    <LuSidePanel
      isOpen
      onClose={onClose}
      title={isPicking ? 'LABEL_PICK_A_DATE' : title}
      icon={canGoBack ? arrowLeft : store}
      onBack={canGoBack ? goBack : undefined}
    >
      <Form<CareValues> form={form} onSubmit={submit} subscription={{ valid: true, submitting: true }}>
        {({ valid, submitting }) => (
          // Each step begins at its top.
          <FormArea
            key={String(isPicking)}
            label={isPicking ? 'LABEL_PICK_A_DATE' : title}
            form={form}
            entered={entered}
            onSubmit={form.submit}
          >
            <OverlayBody style={{ flex: 1 }} contentContainerStyle={styles.body}>
              {isResumed && <KeptHint />}
              {isPicking ? (
                <>
                  <StoreHint text={steps.pickHint} />
                  {steps.picker}
                </>
              ) : (
                <>
                  <View style={styles.section}>
                    <UIText text="LABEL_SEARCH_STUDENTS" heading={3} weight="semiBold" />
                    <CareStudentField />
                  </View>
                  {steps.children}
                  <View style={styles.section}>
                    <UIText text={steps.pickHeading} heading={3} weight="semiBold" />
                    <SendButton variant="outline" endIconName={calendar} testID="btnPickADate">
                      BTN_PICK_A_DATE
                    </SendButton>
                  </View>
                </>
              )}
            </OverlayBody>
            <OverlayFooter align={request ? 'flex-end' : 'space-between'}>
              {!request && (
                <LuButton variant="outline" testID="backBtn" onPress={canGoBack ? goBack : onClose}>
                  {canGoBack ? 'BTN_BACK' : 'BTN_CANCEL'}
                </LuButton>
              )}
              {isPicking && (
                <SendButton testID="submitBtn" isDisabled={!valid} isLoading={submitting}>
                  {request ? 'BTN_UPDATE' : 'BTN_REGISTER'}
                </SendButton>
              )}
            </OverlayFooter>
          </FormArea>
        )}
      </Form>
    </LuSidePanel>
  )
}

const startFrom = ({ child_details: child }: ExtraCareRequest): CareValues => ({
  child_id: child._id,
  // It goes by that id here, too.
  selectedStudentData: { ...child, ref_id: child._id },
  date_time_slots: [],
})
