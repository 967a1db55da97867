import { View } from 'react-native'
import { PageTitle } from '@/shell/router/PageTitle'
import { HeaderBanner } from '@/ui/layout/HeaderBanner'
import { ParentCalendar } from './ParentCalendar'

/** What is on at the school, for families. */
export default function ParentCalendarScreen() {
  return (
    <View style={{ flex: 1 }}>
      <PageTitle>LABEL_CALENDAR</PageTitle>
      <HeaderBanner title="LABEL_CALENDAR" description="HINT_VIEW_EVENT_REQUEST" />
      <ParentCalendar />
    </View>
  )
}
