import { InfoCardRow } from '@/ui/notes/InfoCardRow'
import { UIRichText } from '@/ui/notes/UIRichText'

/** What lunch at a camp costs. */
export const MealPriceHint = () => (
  <InfoCardRow backgroundColor="primary.50" borderLeftColor="primary.500">
    <UIRichText
      text="HINT_ADDITIONAL_PER_MEAL_APPLY"
      size={12}
      tags={[{}, { weight: 'bold' }]}
      style={{ flexShrink: 1 }}
    />
  </InfoCardRow>
)
