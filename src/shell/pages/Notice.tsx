import { type ReactNode, useEffect } from 'react'
import { ScrollView, View } from 'react-native'
import { endSplash } from '@/shell/router/splash'
import { tell } from '@/ui/basics/tell'
import { UIText } from '@/ui/basics/UIText'
import { LuContainer } from '@/ui/layout/LuContainer'

type NoticeProps = { title: string; hint?: string; picture?: ReactNode; children?: ReactNode }

/** A page that has one thing to say, and offers the ways on below it. */
export function Notice({ title, hint, picture, children }: NoticeProps) {
  useEffect(() => endSplash(), [])
  // It may take the place of a page that somebody has opened, or was reading.
  useEffect(() => tell(title), [title])
  return (
    <LuContainer style={{ alignSelf: 'stretch' }}>
      <ScrollView
        contentContainerStyle={{ flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 }}
      >
        {picture}
        <UIText text={title} heading={1} size={24} weight="semiBold" align="center" />
        {hint && <UIText text={hint} size={16} color="black60" align="center" style={{ maxWidth: 480 }} />}
        {/* The ways on stand as one column of equal width. */}
        <View style={{ minWidth: 220, gap: 12, marginTop: 8 }}>{children}</View>
      </ScrollView>
    </LuContainer>
  )
}
