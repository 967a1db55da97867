import { useEffect } from 'react'
import { View, type ViewProps } from 'react-native'
import { Circle, Path, Svg } from '@/ui/theme/drawing'
import { useTheme } from '@/ui/theme/theme'
import { tell } from './tell'
import { UIText } from './UIText'

export type EmptyStateProps = ViewProps & {
  msg?: string
  /** Takes no more height than it needs. */
  noFlex?: boolean
}

/** Stands where a list would, when there is nothing to list. */
export function EmptyState({ msg = 'This list is empty', noFlex, style, ...box }: EmptyStateProps) {
  const theme = useTheme()
  // As a rule somebody has searched for something.
  useEffect(() => tell(msg), [msg])
  return (
    <View style={{ flex: noFlex ? undefined : 1, justifyContent: 'center' }}>
      <View
        {...box}
        style={[
          { alignItems: 'center', gap: theme.space(3), padding: theme.space(4), backgroundColor: theme.color('white') },
          style,
        ]}
      >
        <SleepingSheet />
        <UIText text={msg} align="center" color="black60" />
      </View>
    </View>
  )
}

function SleepingSheet() {
  const theme = useTheme()
  const line = theme.color('primary.300')
  return (
    <Svg width={96} height={96} viewBox="0 0 158 158" fill="none" aria-hidden>
      <Circle cx={79} cy={79} r={79} fill={theme.color('primary.50')} opacity={0.5} />
      <Path
        d="M50 43a7 7 0 0 1 7-7h34l21 21v58a7 7 0 0 1-7 7H57a7 7 0 0 1-7-7Z"
        fill="white"
        stroke={line}
        strokeWidth={4}
        strokeLinejoin="round"
      />
      <Path d="M90 37v14a7 7 0 0 0 7 7h14" stroke={line} strokeWidth={4} strokeLinejoin="round" />
      <Path d="M62 82q6 6 12 0M88 82q6 6 12 0" stroke={line} strokeWidth={4} strokeLinecap="round" />
      <Circle cx={81} cy={97} r={4.5} fill="white" stroke={line} strokeWidth={4} />
      <Path
        d="M117 47h9l-9 11h9M129 27h11l-11 13h11"
        stroke={line}
        strokeWidth={4}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  )
}
