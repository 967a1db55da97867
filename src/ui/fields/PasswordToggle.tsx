import eye from 'lucide/dist/esm/icons/eye.mjs'
import eyeSlash from 'lucide/dist/esm/icons/eye-off.mjs'
import type { ReactNode } from 'react'
import { type ImageSourcePropType, Pressable, View } from 'react-native'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIImage } from '@/ui/basics/UIImage'
import { type FieldStyles, lookOf } from '@/ui/theme/fieldStyles'

export type PasswordToggleLook = Pick<FieldStyles, 'showPasswordContainerStyles' | 'showPasswordImageStyles'> & {
  /** Drawn while the text is hidden, in place of the eye. */
  customShowPasswordComponent?: ReactNode
  /** Drawn while the text shows. */
  customHidePasswordComponent?: ReactNode
  customShowPasswordImage?: string | ImageSourcePropType
  customHidePasswordImage?: string | ImageSourcePropType
  /** For a field on a dark ground. */
  darkTheme?: boolean
}

type PasswordToggleProps = { name: string; look: PasswordToggleLook; isHidden: boolean; onPress: () => void }

/** Shows a password, or hides it again. */
export function PasswordToggle({ name, look, isHidden, onPress }: PasswordToggleProps) {
  const [drawing, image] = isHidden
    ? [look.customShowPasswordComponent, look.customShowPasswordImage]
    : [look.customHidePasswordComponent, look.customHidePasswordImage]
  return (
    <Pressable
      role="button"
      aria-label={`${isHidden ? 'Show' : 'Hide'} ${name}`}
      onPress={onPress}
      // Wide enough for a finger, without taking room from the text.
      style={[
        { paddingHorizontal: 12, marginHorizontal: -12 },
        lookOf('showPasswordContainerStyles', look.showPasswordContainerStyles),
      ]}
    >
      {drawing ?? (
        <View style={lookOf('showPasswordImageStyles', look.showPasswordImageStyles)}>
          {image ? (
            <UIImage source={image} width={25} height={25} />
          ) : (
            <LuIcon name={isHidden ? eyeSlash : eye} size={20} color={look.darkTheme ? 'white' : 'black60'} />
          )}
        </View>
      )}
    </Pressable>
  )
}
