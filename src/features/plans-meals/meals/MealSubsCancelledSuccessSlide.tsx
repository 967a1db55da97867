import picture from '@/assets/images/last-meal.svg'
import { translate } from '@/core/texts/translate'
import { LuButton } from '@/ui/basics/LuButton'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { LuActionSheet } from '@/ui/overlays/LuActionSheet'
import type { MealSheetProps } from './MealSheet'

/** Tells a parent until when there are lunches. */
export function MealSubsCancelledSuccessSlide({ endDate, ...sheet }: MealSheetProps & { endDate?: string }) {
  const title = `${translate('LABEL_MEAL_SUBS_CANCELLED')}!`
  return (
    <LuActionSheet {...sheet} label={title}>
      <LuActionSheet.Content style={{ alignItems: 'center', gap: 12, padding: 24 }}>
        <UIImage source={picture} width={56} height={56} />
        <UIText heading={2} size={18} weight="semiBold" color="error.700" align="center">
          {title}
        </UIText>
        {endDate && <UIText align="center">{translate('HINT_CHOSEN_UNSUBS_MEAL', { endDate })}</UIText>}
        <LuButton testID="gotItButton" width="100%" onPress={sheet.onClose} style={{ maxWidth: 240 }}>
          BTN_GOT_IT
        </LuButton>
      </LuActionSheet.Content>
    </LuActionSheet>
  )
}
