import imageOff from 'lucide/dist/esm/icons/image-off.mjs'
import { View } from 'react-native'
import { LuIcon } from './LuIcon'
import { UIText } from './UIText'

/** Stands where a picture could not be loaded. */
export const BrokenImage = () => (
  <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8 }}>
    <LuIcon name={imageOff} size={24} color="black54" />
    <UIText color="black54">Failed to load image</UIText>
  </View>
)
