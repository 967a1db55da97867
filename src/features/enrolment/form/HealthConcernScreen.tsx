import type { HealthProfile } from '@/core/api/children'
import { useAppDispatch } from '@/core/store/createStore'
import { leadFormActions } from '@/core/store/leadFormSlice'
import { storedActions, typedActions } from '@/features/children/health/healthRules'
import { PageTitle } from '@/shell/router/PageTitle'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { EditorForm } from '@/ui/forms/EditorForm'
import { healthForm } from '../draft/formNames'
import { FormColumn } from '../parts/FormPage'
import { ChildHealth } from './ChildHealth'
import { FormPageButtons } from './FormPageButtons'
import { useChildPages } from './useChildPages'
import { withChild } from './withChild'

type Health = { health_profiles: HealthProfile[] }

/** What a child suffers from, if anything, and what helps. */
export default withChild(function HealthConcernScreen({ child, index }) {
  const dispatch = useAppDispatch()
  const router = useExtendedRouter()
  const pages = useChildPages()
  const concerns = child.health_profiles.map(concern => ({ ...concern, actions: typedActions(concern.actions) }))

  function save({ health_profiles }: Health) {
    const stored = health_profiles.map(concern => ({ ...concern, actions: storedActions(concern.actions ?? '') }))
    dispatch(leadFormActions.upsertStudentHealthProfilesAtIndex({ index, health_profiles: stored }))
    return { data: stored }
  }

  return (
    <FormColumn>
      <PageTitle>LABEL_HEALTH_CONCERNS</PageTitle>
      <EditorForm<Health>
        keptAs={healthForm(child)}
        initialValues={{ health_profiles: concerns }}
        onSave={save}
        onSaved={() => router.push(pages.schedules)}
        buttons={
          <FormPageButtons onBack={() => router.push(pages.generalOf())} onCancel={() => router.push(pages.list)} />
        }
      >
        <ChildHealth />
      </EditorForm>
    </FormColumn>
  )
})
