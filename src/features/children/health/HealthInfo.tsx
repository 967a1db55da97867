import plus from 'lucide/dist/esm/icons/plus.mjs'
import { useState } from 'react'
import { RefreshControl, ScrollView } from 'react-native'
import type { HealthProfile } from '@/core/api/children'
import type { WriteOutcome } from '@/core/api/isRefused'
import { written } from '@/core/texts/translate'
import { LuButton } from '@/ui/basics/LuButton'
import { LuEmptyStateView } from '@/ui/basics/LuEmptyStateView'
import { CardGrid } from '@/ui/layout/CardGrid'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { useMdMediaQuery } from '@/ui/theme/responsive'
import { HealthConcernCard } from './HealthConcernCard'
import { HealthConcernSheet } from './HealthConcernSheet'
import { type ConcernsChange, withConcern } from './healthRules'

type HealthInfoProps = {
  childId: string
  healthProfiles?: HealthProfile[]
  /** Takes what is to be done to the list as it is then. Without it the list is only for reading. */
  onSubmit?: (change: ConcernsChange) => PromiseLike<WriteOutcome>
  isLoading?: boolean
  onRefresh?: () => void
}

/** A family describes up to two concerns. */
const most = 2

/** The health concerns of a child, with what to do about them. */
export function HealthInfo({
  childId,
  healthProfiles: concerns = [],
  onSubmit,
  isLoading = false,
  onRefresh,
}: HealthInfoProps) {
  const isWide = useMdMediaQuery()
  const [edited, setEdited] = useState<Partial<HealthProfile>>()
  const { ask, confirmation } = useConfirmation()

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
              onDelete={
                onSubmit &&
                (() =>
                  ask({
                    description: 'HINT_DELETE_HEALTH_CONCERN',
                    about: written(concern.name),
                    write: () => onSubmit(newest => newest.filter(({ _id }) => _id !== concern._id)),
                  }))
              }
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
          childId={childId}
          concern={edited}
          onSave={concern => onSubmit(newest => withConcern(newest, concern, edited))}
          onClose={() => setEdited(undefined)}
        />
      )}
      {confirmation}
    </ScrollView>
  )
}
