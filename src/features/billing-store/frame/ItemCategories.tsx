import { useLocalSearchParams } from 'expo-router'
import type { ComponentType } from 'react'
import { type ImageSourcePropType, View } from 'react-native'
import campPicture from '@/assets/images/camp.svg'
import extraDayPicture from '@/assets/images/extra-day.svg'
import voucherPicture from '@/assets/images/voucher.svg'
import { Camp } from '@/features/billing-store/camps/Camp'
import { ExtraDay } from '@/features/billing-store/extra-days/ExtraDay'
import { Voucher } from '@/features/billing-store/vouchers/Voucher'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { UIImage } from '@/ui/basics/UIImage'
import { CategoryPanels } from '@/ui/choices/CategoryPanels'
import { useXlMediaQuery } from '@/ui/theme/responsive'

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

/** What the store sells, and beside it how the office deals with the kind that is chosen. */
export function ItemCategories() {
  const urlParams = useLocalSearchParams<UrlParams>()
  const { currentUserHasPermission } = useUserAuthority()
  return (
    <CategoryPanels
      label="LABEL_STORE"
      start={urlParams.item}
      // Beside them a week's requests fit on a laptop.
      isWide={useXlMediaQuery()}
      style={{ flexGrow: 1, padding: 0 }}
      categories={categories
        .filter(({ right }) => !right || currentUserHasPermission([right]))
        .map(({ Panel, picture, ...category }) => ({
          ...category,
          picture: <UIImage source={picture} width={40} height={40} />,
          panel: (
            <View style={{ flexGrow: 1, gap: 12 }}>
              <Panel urlParams={urlParams} />
            </View>
          ),
        }))}
    />
  )
}
