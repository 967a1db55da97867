import chevronLeft from 'lucide/dist/esm/icons/chevron-left.mjs'
import chevronRight from 'lucide/dist/esm/icons/chevron-right.mjs'
import { View, type ViewProps } from 'react-native'
import { translate } from '@/core/texts/translate'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { LuTouchableOpacity, type LuTouchableOpacityProps } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

type TablePaginationProps = ViewProps & {
  beginning: number
  end: number
  totalItems: number
  handleNextPage: () => void
  handlePreviousPage: () => void
}

const useStyles = themed(theme => ({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', padding: theme.space(2) },
  arrow: { alignItems: 'center', width: 36, height: 36 },
}))

/** Tells which rows of a list are in view, and leads to the next ones. */
export function TablePagination({
  beginning,
  end,
  totalItems,
  handleNextPage,
  handlePreviousPage,
  style,
  ...bar
}: TablePaginationProps) {
  const styles = useStyles()
  return (
    <View {...bar} style={[styles.bar, style]}>
      <UIText aria-live="polite" size={12} color="black60" style={{ marginRight: 8 }}>
        {`${beginning}-${end} ${translate('LABEL_OF')} ${totalItems} ${translate('LABEL_ITEMS')}`}
      </UIText>
      <Arrow
        icon={chevronLeft}
        aria-label="Previous page"
        testID="nextBtn"
        disabled={beginning <= 1}
        onPress={handlePreviousPage}
      />
      <Arrow icon={chevronRight} aria-label="Next page" disabled={end === totalItems} onPress={handleNextPage} />
    </View>
  )
}

function Arrow({ icon, ...arrow }: LuTouchableOpacityProps & { icon: IconShape }) {
  const styles = useStyles()
  return (
    <LuTouchableOpacity {...arrow} style={styles.arrow}>
      <LuIcon name={icon} size={20} color={arrow.disabled ? 'black24' : 'black87'} />
    </LuTouchableOpacity>
  )
}
