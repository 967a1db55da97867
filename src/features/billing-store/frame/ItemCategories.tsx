import { useLocalSearchParams } from 'expo-router'
import { type ComponentType, useState } from 'react'
import { type ImageSourcePropType, View } from 'react-native'
import campPicture from '@/assets/images/camp.svg'
import extraDayPicture from '@/assets/images/extra-day.svg'
import voucherPicture from '@/assets/images/voucher.svg'
import { translate } from '@/core/texts/translate'
import { Camp } from '@/features/billing-store/camps/Camp'
import { ExtraDay } from '@/features/billing-store/extra-days/ExtraDay'
import { Voucher } from '@/features/billing-store/vouchers/Voucher'
import { PageSheet } from '@/shell/pages/StaffPage'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { UIImage } from '@/ui/basics/UIImage'
import { CategoryCardRow } from '@/ui/choices/CategoryCardRow'
import { useXlMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'

type UrlParams = Record<string, string | undefined>

type Category = {
  /** By which an address names it. */
  key: string
  title: string
  picture: ImageSourcePropType
  Panel: ComponentType<{ urlParams: UrlParams }>
  right?: string
}

const categories: Category[] = [
  { key: 'voucher', title: 'LABEL_VOUCHER', picture: voucherPicture, Panel: Voucher },
  { key: 'extra_day', title: 'LABEL_EXTRA_DAY', picture: extraDayPicture, Panel: ExtraDay },
  { key: 'camp', title: 'LABEL_CAMP', picture: campPicture, Panel: Camp, right: 'store.camp.view' },
]

const useStyles = themed(theme => ({
  store: { flexGrow: 1, gap: theme.space(4) },
  wide: { flexDirection: 'row', alignItems: 'flex-start' },
  categories: { padding: theme.space(4), paddingBottom: theme.space(1) },
  // Beside it a week's requests fit on a laptop.
  wideCategories: { width: 280 },
  panel: { flexGrow: 1, gap: theme.space(3) },
  widePanel: { flexBasis: 0, minWidth: 0 },
}))

/** What the store sells, and beside it how the office deals with the kind that is chosen. */
export function ItemCategories() {
  const styles = useStyles()
  const isWide = useXlMediaQuery()
  const urlParams = useLocalSearchParams<UrlParams>()
  const { currentUserHasPermission } = useUserAuthority()
  const offered = categories.filter(({ right }) => !right || currentUserHasPermission([right]))
  const [chosen, select] = useState(urlParams.item)
  const { key: selected, Panel } = offered.find(({ key }) => key === chosen) ?? offered[0]!

  return (
    <View style={[styles.store, isWide && styles.wide]}>
      <PageSheet
        role="group"
        aria-label={translate('LABEL_STORE')}
        style={[styles.categories, isWide && styles.wideCategories]}
      >
        {offered.map(category => (
          <CategoryCardRow
            key={category.key}
            title={category.title}
            picture={<UIImage source={category.picture} width={40} height={40} />}
            isSelected={category.key === selected}
            onPress={() => select(category.key)}
          />
        ))}
      </PageSheet>
      <View key={selected} style={[styles.panel, isWide && styles.widePanel]}>
        <Panel urlParams={urlParams} />
      </View>
    </View>
  )
}
