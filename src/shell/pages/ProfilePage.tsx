import type { ComponentProps, ReactNode } from 'react'
import { View } from 'react-native'
import { PageTitle } from '@/shell/router/PageTitle'
import { PageScroll } from '@/ui/basics/PageScroll'
import { TitleBanner } from '@/ui/layout/TitleBanner'

type ProfilePageProps = ComponentProps<typeof TitleBanner> & {
  /** How wide the cards may grow. */
  maxWidth?: number
  children: ReactNode
}

/** A page below a profile, be it a child’s or an adult’s. */
export const ProfilePage = ({ maxWidth = 560, children, ...banner }: ProfilePageProps) => (
  <>
    <PageTitle>{banner.title}</PageTitle>
    <PageScroll>
      <TitleBanner {...banner} />
      <View style={{ width: '100%', maxWidth: maxWidth + 32, gap: 12, padding: 16 }}>{children}</View>
    </PageScroll>
  </>
)
