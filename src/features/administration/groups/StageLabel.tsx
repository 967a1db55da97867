import { View } from 'react-native'
import type { StudentStage } from '@/core/enums/students'
import { nameValue } from '@/core/texts/nameValue'
import { UIText } from '@/ui/basics/UIText'
import { AcronymLogo } from '@/ui/people/AcronymLogo'

/** The stage of a child, with its badge. */
export const StageLabel = ({ stage }: { stage?: StudentStage }) => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
    <AcronymLogo text={stage} size={24} />
    <UIText size={12} color="black60">
      {nameValue(stage)}
    </UIText>
  </View>
)
