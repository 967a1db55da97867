import type { ReactNode } from 'react'
import { View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { UIText } from '@/ui/basics/UIText'
import { useLgMediaQuery } from '@/ui/theme/responsive'

/** A text key and what is known of it: a text, or something of its own, such as a switch. */
export type InformationRow = { title: string; value?: ReactNode }

const place = { flexGrow: 1, flexShrink: 1, flexBasis: 120, minWidth: 0 }

/** What is known, one under the other: titles on the left, values on the right or, in large letters, below. */
export function InformationRows({ rows }: { rows: InformationRow[] }) {
  const isLarge = useLgMediaQuery()
  return (
    <View style={{ gap: 12 }}>
      {rows.map(({ title, value = '' }) => (
        <View key={title} style={{ flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 }}>
          <UIText size={isLarge ? 14 : 12} color="black60" style={{ width: isLarge ? 210 : 116, lineHeight: 20 }}>
            {`${translate(title)}:`}
          </UIText>
          {typeof value === 'string' ? <UIText style={place}>{value}</UIText> : <View style={place}>{value}</View>}
        </View>
      ))}
    </View>
  )
}
