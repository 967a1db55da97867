import plus from 'lucide/dist/esm/icons/plus.mjs'
import { useState } from 'react'
import { RefreshControl, ScrollView } from 'react-native'
import type { HealthProfile } from '@/core/api/children'
import type { WriteOutcome } from '@/core/api/isRefused'
import { LuButton } from '@/ui/basics/LuButton'
import { LuEmptyStateView } from '@/ui/basics/LuEmptyStateView'
import { CardGrid } from '@/ui/layout/CardGrid'
import { DeleteConfirmationModal } from '@/ui/overlays/DeleteConfirmationModal'
import { useMdMediaQuery } from '@/ui/theme/responsive'
import { HealthConcernCard } from './HealthConcernCard'
import { HealthConcernSheet } from './HealthConcernSheet'
import { withConcern } from './healthRules'

type HealthInfoProps = {
  healthProfiles?: HealthProfile[]
  /** Sends the complete new list. Without it the list is only for reading. */
  onSubmit?: (healthProfiles: HealthProfile[]) => Promise<WriteOutcome>
  /** A new list is on its way to the school. */
  loader?: boolean
  isLoading?: boolean
  onRefresh?: () => void
}

/** A family describes up to two concerns. */
const most = 2

/** The health concerns of a child, with what to do about them. */
export function HealthInfo({
  healthProfiles: concerns = [],
  onSubmit,
  loader = false,
  isLoading = false,
  onRefresh,
}: HealthInfoProps) {
  const isWide = useMdMediaQuery()
  const [edited, setEdited] = useState<Partial<HealthProfile>>()
  const [leaving, setLeaving] = useState<HealthProfile>()

  return (
    <ScrollView
      refreshControl={onRefresh && <RefreshControl refreshing={isLoading} onRefresh={onRefresh} />}
      contentContainerStyle={{ gap: 16, padding: 16 }}
    >
      <LuEmptyStateView isEmpty={!concerns.length} message="HINT_NO_HEALTH_CONCERN" noFlex style={{ borderRadius: 8 }}>
        <CardGrid columns={{ base: 1, lg: 2 }}>
          {concerns.map(concern => (
            <HealthConcernCard
              key={concern._id}
              concern={concern}
              onEdit={onSubmit && (() => setEdited(concern))}
              onDelete={onSubmit && (() => setLeaving(concern))}
            />
          ))}
        </CardGrid>
      </LuEmptyStateView>
      {onSubmit && concerns.length < most && (
        <LuButton
          variant="outline"
          LeftIconName={plus}
          onPress={() => setEdited({})}
          style={isWide && { alignSelf: 'flex-start' }}
        >
          BTN_ADD_HEALTH_CONCERN
        </LuButton>
      )}
      {onSubmit && edited && (
        <HealthConcernSheet
          concern={edited}
          isSaving={loader}
          onSave={concern => onSubmit(withConcern(concerns, concern))}
          onClose={() => setEdited(undefined)}
        />
      )}
      <DeleteConfirmationModal
        open={leaving !== undefined}
        description="HINT_DELETE_HEALTH_CONCERN"
        isLoading={loader}
        onClose={() => setLeaving(undefined)}
        onConfirmedClose={() => {
          onSubmit?.(concerns.filter(({ _id }) => _id !== leaving?._id))
          setLeaving(undefined)
        }}
      />
    </ScrollView>
  )
}
