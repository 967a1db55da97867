import { View } from 'react-native'
import april from '@/assets/images/calendar_april.svg'
import august from '@/assets/images/calendar_august.svg'
import december from '@/assets/images/calendar_december.svg'
import february from '@/assets/images/calendar_february.svg'
import january from '@/assets/images/calendar_january.svg'
import july from '@/assets/images/calendar_july.svg'
import june from '@/assets/images/calendar_june.svg'
import march from '@/assets/images/calendar_march.svg'
import may from '@/assets/images/calendar_may.svg'
import november from '@/assets/images/calendar_november.svg'
import october from '@/assets/images/calendar_october.svg'
import september from '@/assets/images/calendar_september.svg'
import { UIImage } from '@/ui/basics/UIImage'
import { themed } from '@/ui/theme/theme'

const pictures = {
  Jan: january,
  Feb: february,
  Mar: march,
  Apr: april,
  May: may,
  Jun: june,
  Jul: july,
  Aug: august,
  Sep: september,
  Oct: october,
  Nov: november,
  Dec: december,
}

const useStyles = themed(theme => ({
  // As wide as the page: of a picture that is wider, the middle shows.
  ribbon: { alignItems: 'center', overflow: 'hidden', backgroundColor: theme.color('primary.50') },
}))

/** A ribbon in the mood of a month, which is named as in "Mar". */
export function MonthImageBanner({ month }: { month: string }) {
  const styles = useStyles()
  return (
    <View style={styles.ribbon}>
      <UIImage source={pictures[month as keyof typeof pictures]} width={1200} height={48} />
    </View>
  )
}
