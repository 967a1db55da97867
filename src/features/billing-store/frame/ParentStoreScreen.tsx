import { ScrollView } from 'react-native'
import camp from '@/assets/images/camp.svg'
import extraDay from '@/assets/images/extra-day.svg'
import voucher from '@/assets/images/voucher.svg'
import { useManifestQuery } from '@/core/api/tenant'
import { translate } from '@/core/texts/translate'
import { StringUtils } from '@/core/utils/StringUtils'
import { type Section, SectionCards } from '@/shell/pages/SectionCards'
import { PageTitle } from '@/shell/router/PageTitle'
import { UIImage } from '@/ui/basics/UIImage'
import { HeaderBanner } from '@/ui/layout/HeaderBanner'

const picture = { width: 32, height: 32 }

const sections: Section[] = [
  {
    title: 'LABEL_VOUCHER',
    href: '/my-store/my-voucher',
    Picture: () => <UIImage source={voucher} {...picture} />,
  },
  {
    title: 'LABEL_EXTRA_DAY',
    href: '/my-store/my-extra-day',
    Picture: () => <UIImage source={extraDay} {...picture} />,
  },
  {
    title: 'LABEL_CAMPS',
    href: '/my-store/my-camp',
    Picture: () => <UIImage source={camp} {...picture} />,
  },
]

/** What a family can buy beside its care plan. */
export default function ParentStoreScreen() {
  const { data: manifest } = useManifestQuery()
  const title = translate('LABEL_MY_STORE', { manifestName: StringUtils.capitalizeFirstLetter(manifest?.name ?? '') })
  return (
    <ScrollView contentContainerStyle={{ flexGrow: 1 }}>
      <PageTitle>{title}</PageTitle>
      <HeaderBanner title={title} description="HINT_JOIN_CAMPS_AVAIL_EXTRA_CARE" />
      <SectionCards sections={sections} />
    </ScrollView>
  )
}
