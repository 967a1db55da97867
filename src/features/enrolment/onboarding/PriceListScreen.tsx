import info from 'lucide/dist/esm/icons/info.mjs'
import { View } from 'react-native'
import { useSchoolConfigQuery } from '@/core/api/tenant'
import { PriceListSvg } from '@/illustrations/PriceListSvg'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { Loader } from '@/ui/basics/Loader'
import { LuIcon } from '@/ui/basics/LuIcon'
import { OutLink } from '@/ui/basics/OutLink'
import { UIText } from '@/ui/basics/UIText'
import { DetailNote } from '@/ui/notes/DetailNote'
import { themed } from '@/ui/theme/theme'
import { IntroPage } from './IntroPage'

const notes = [
  'Fee per month, without vacation care; monthly fees have to be paid 12 times a year. Afternoons can only be booked in combination with the morning.',
  'The document Pricelist is an integral part of the Financial Policies document.',
]

const useStyles = themed(theme => ({
  documents: { gap: theme.space(3) },
  document: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(4),
    padding: theme.space(4),
    borderWidth: 1,
    borderColor: theme.color('black12'),
    borderRadius: theme.radius.md,
  },
  words: { flex: 1, gap: theme.space(1) },
  notes: { gap: theme.space(3), marginTop: theme.space(2) },
  note: { flexDirection: 'row', gap: theme.space(3) },
  noteText: { flex: 1 },
}))

/** What the school costs, in the documents that it hands out. */
export default function PriceListScreen() {
  return (
    <IntroPage
      title="Pricing"
      pageTitle="Pricing"
      description="You can refer the price list based on various age group"
      backgroundColor="white"
    >
      <PriceList />
    </IntroPage>
  )
}

function PriceList() {
  const styles = useStyles()
  const { data: school, isError, refetch } = useSchoolConfigQuery()
  if (!school) return isError ? <ErrorPanel retry={refetch} /> : <Loader />
  return (
    <>
      <DetailNote description="HINT_PRICING_FOR_MONTH" fontSize={14} />
      <View role="list" style={styles.documents}>
        {school.price_list.map(({ name, url }) => (
          <View key={url} role="listitem" style={styles.document}>
            <PriceListSvg size={40} />
            <View style={styles.words}>
              <UIText heading={2} weight="semiBold">
                {name}
              </UIText>
              <UIText size={12}>
                <OutLink href={url}>
                  You may{' '}
                  <UIText size={12} weight="bold" color="primary.700">
                    click here
                  </UIText>{' '}
                  to check the price list
                </OutLink>
              </UIText>
            </View>
          </View>
        ))}
      </View>
      <View style={styles.notes}>
        <UIText text="LABEL_NOTE" heading={2} weight="semiBold" />
        {notes.map(note => (
          <View key={note} style={styles.note}>
            <LuIcon name={info} size={18} color="info.500" />
            <UIText text={note} style={styles.noteText} />
          </View>
        ))}
      </View>
    </>
  )
}
