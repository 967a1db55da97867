import type { ComponentProps, ReactNode } from 'react'
import { View } from 'react-native'
import { fullName } from '@/core/utils/fullName'
import { UIText } from '@/ui/basics/UIText'
import { ProfilePhoto } from './ProfilePhoto'

type NamedPhotoProps = Omit<ComponentProps<typeof ProfilePhoto>, 'size'> & {
  /** What can be done, at the right end. */
  children?: ReactNode
}

/** Whom the information below is about: the photo, and the name beside it. */
export const NamedPhoto = ({ children, ...photo }: NamedPhotoProps) => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 16 }}>
    <ProfilePhoto {...photo} size="lg" />
    <UIText size={18} weight="bold" style={{ flexGrow: 1, flexShrink: 1, flexBasis: 120 }}>
      {fullName(photo.profile)}
    </UIText>
    {children}
  </View>
)
