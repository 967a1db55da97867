import type { ReactNode } from 'react'
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native'
import { Popup, type PopupProps } from './Popup'

export type PopupListProps = Omit<PopupProps, 'role' | 'children'> & {
  contentStyle?: StyleProp<ViewStyle>
  children: ReactNode
}

/** A list to read that opens beside its trigger; its rows have the role "listitem". */
export function PopupList({ contentStyle, children, ...popup }: PopupListProps) {
  return (
    <Popup {...popup}>
      {/* Nothing inside takes the focus, so the list does, for the keys that scroll it. */}
      <ScrollView role="list" tabIndex={0} contentContainerStyle={contentStyle}>
        {children}
      </ScrollView>
    </Popup>
  )
}
