import { View } from 'react-native'
import { UIText } from '@/ui/basics/UIText'

/** Holds the place of a part that is still to come. */
export const PartToCome = ({ name }: { name: string }) => (
  <View style={{ gap: 4, padding: 24 }}>
    <UIText heading={2} size={16} weight="semiBold">
      {name}
    </UIText>
    <UIText color="black60">This part isn’t built yet.</UIText>
  </View>
)
