import type { ComponentProps, ReactNode } from 'react'
import { KeyboardAvoidingView, Platform, View } from 'react-native'
import { PageTitle } from '@/shell/router/PageTitle'
import { PageScroll } from '@/ui/basics/PageScroll'
import { TitleBanner } from '@/ui/layout/TitleBanner'

type ProfilePageProps = ComponentProps<typeof TitleBanner> & {
  /** How wide the cards may grow. */
  maxWidth?: number
  children: ReactNode
}

/** A page below a profile, be it a child’s or an adult’s. The keyboard of a phone covers none of its fields. */
export const ProfilePage = ({ maxWidth = 560, children, ...banner }: ProfilePageProps) => (
  <KeyboardAvoidingView
    style={{ flex: 1 }}
    behavior={Platform.OS === 'ios' ? 'height' : undefined}
    keyboardVerticalOffset={50}
  >
    <PageTitle>{banner.title}</PageTitle>
    <PageScroll>
      <TitleBanner {...banner} />
      <View style={{ width: '100%', maxWidth: maxWidth + 32, gap: 12, padding: 16 }}>{children}</View>
    </PageScroll>
  </KeyboardAvoidingView>
)
