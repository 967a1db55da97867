/*
 * Shows a side panel in which a camp is created or changed with one and the same form. With a
 * `campId` the camp is read first, and the editor is mounted once there is an answer to fill it;
 * without one the editor starts at once. Saving picks the create or the update request by whether
 * a camp was handed in. The panel closes through `onClose`, after saving as well as on cancelling.
 */
import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import { type Camp, useCampQuery, useCreateCampMutation, useUpdateCampMutation } from '@/core/api/camps'
import { latestOf } from '@/core/api/latestOf'
import { readOnReturn } from '@/core/api/lists'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import type { FormWrite } from '@/ui/entries/formSession'
import { EditorForm } from '@/ui/forms/EditorForm'
import { useOpeningAnswer } from '@/ui/forms/useOpeningAnswer'
import { LuSidePanel } from '@/ui/overlays/LuSidePanel'
import { AddCampDetailsForm } from './AddCampDetailsForm'
import { type CampValues, toValues } from './campForm'

type AddCampSlideProps = {
  isOpen: boolean
  /** Called by every way out, and when the school has the camp. */
  onClose: () => void
  /** The `ref_id` of the camp to change; a new one without it. */
  campId?: string
}

/** The office offers a camp, or changes one. */
export function AddCampSlide({ isOpen, onClose, campId }: AddCampSlideProps) {
  // The `key` mounts `KnownCamp` afresh for another `campId`, so that nothing held for one camp is
  // carried over to the next.
  return (
    <LuSidePanel
      isOpen={isOpen}
      onClose={onClose}
      title={campId ? 'LABEL_EDIT_CAMP' : 'LABEL_CREATE_CAMP'}
      icon={calendar}
    >
      {campId ? <KnownCamp key={campId} campId={campId} onClose={onClose} /> : <CampEditor onClose={onClose} />}
    </LuSidePanel>
  )
}

/**
 * Holds the editor back until the camp is there, because the form takes its initial values from
 * it.
 */
function KnownCamp({ campId, onClose }: { campId: string; onClose: () => void }) {
  const read = useCampQuery({ campId }, readOnReturn)
  const answer = useOpeningAnswer(read)
  // Asks the server again and turns the reply into form values, so that it has the same shape as
  // `initialValues` and can be compared with them.
  const latest = () => latestOf(read.refetch(), ({ camp }) => toValues(camp))
  if (answer) return <CampEditor camp={answer.camp} latest={latest} onClose={onClose} />
  return <MissingAnswers reads={[{ ...read, currentData: answer }]} />
}

/**
 * `latest` comes together with `camp`: a new camp has nothing on the server that could be read
 * again.
 */
type CampEditorProps = Pick<FormWrite<CampValues>, 'latest'> & { camp?: Camp; onClose: () => void }

function CampEditor({ camp, latest, onClose }: CampEditorProps) {
  const [createCamp] = useCreateCampMutation()
  const [updateCamp] = useUpdateCampMutation()
  return (
    <EditorForm<CampValues>
      at="panel"
      initialValues={toValues(camp)}
      keptAs={`camp ${camp?.ref_id ?? ''}`}
      latest={latest}
      submitText={camp ? 'BTN_UPDATE' : 'BTN_ADD'}
      testID="submitBtn"
      onSave={values => {
        // Both requests send the same body. The `ref_id` comes from the camp that was read, as it
        // is no matter of the form.
        const body = { camp: values }
        return camp ? updateCamp({ campId: camp.ref_id, body }) : createCamp({ body })
      }}
      onSaved={onClose}
      onCancel={onClose}
      style={{ gap: 20 }}
    >
      <AddCampDetailsForm />
    </EditorForm>
  )
}
