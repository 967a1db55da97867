import pulse from 'lucide/dist/esm/icons/heart-pulse.mjs'
import { useState } from 'react'
import { useFormState } from 'react-final-form'
import { View } from 'react-native'
import type { HealthProfile } from '@/core/api/children'
import { translate } from '@/core/texts/translate'
import { FormValidators } from '@/core/utils/FormValidators'
import { HealthConcernFields } from '@/features/children/health/HealthConcernFields'
import { EntryButtons } from '@/ui/basics/EntryButtons'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuAccordion } from '@/ui/layout/LuAccordion'
import { themed } from '@/ui/theme/theme'

const notTooLong = FormValidators.maxLength(1000, 'The content is too long.')

const useStyles = themed(theme => ({
  badge: { padding: theme.space(2), borderRadius: theme.radius.full, backgroundColor: theme.color('white') },
}))

type HealthConcernProps = {
  /** Its place in the `health_profiles` of the form around it. */
  index: number
  /** Left out for the only one. */
  onDelete?: () => void
}

/** One of the concerns that a family describes. */
export function HealthConcern({ index, onDelete }: HealthConcernProps) {
  const styles = useStyles()
  const { values, errors, submitFailed } = useFormState<{ health_profiles: HealthProfile[] }>({
    subscription: { values: true, errors: true, submitFailed: true },
  })
  const [isOpen, setOpen] = useState(true)
  const title = values.health_profiles[index]?.name || `${translate('LABEL_HEALTH_CONCERN')} ${index + 1}`
  // What keeps the form from going on can't be folded away.
  if (!isOpen && submitFailed && errors?.health_profiles?.[index]) setOpen(true)
  return (
    <LuAccordion
      title={title}
      isOpen={isOpen}
      onToggle={setOpen}
      borderColor="black12"
      borderRadius={8}
      fontSize={14}
      picture={
        <View style={styles.badge}>
          <LuIcon name={pulse} color="primary.700" />
        </View>
      }
      action={onDelete && <EntryButtons name={title} onDelete={onDelete} />}
    >
      <View style={{ gap: 8 }}>
        <HealthConcernFields path={`health_profiles[${index}].`} actionsRule={notTooLong} />
      </View>
    </LuAccordion>
  )
}
