import arrowRight from 'lucide/dist/esm/icons/arrow-right.mjs'
import type { ViewStyle } from 'react-native'
import { LuButton } from '@/ui/basics/LuButton'

type MoreInYearProps = { total?: number; year: string; onPress: () => void; style?: ViewStyle }

/** Leads to what the list of a year leaves out, if there is anything. */
export const MoreInYear = ({ total, year, ...button }: MoreInYearProps) =>
  !!total && (
    <LuButton variant="subtle" size="sm" endIconName={arrowRight} {...button}>
      {`${total} more in ${year}`}
    </LuButton>
  )
