import { PageTitle } from '@/shell/router/PageTitle'
import { PageScroll } from '@/ui/basics/PageScroll'
import { HeaderBanner } from '@/ui/layout/HeaderBanner'
import { ParentCalendar } from './ParentCalendar'

/** What is on at the school, for families. It fills the screen, and scrolls only where that leaves it no room. */
export default function ParentCalendarScreen() {
  return (
    <PageScroll alwaysBounceVertical={false} contentContainerStyle={{ flexGrow: 1 }}>
      <PageTitle>LABEL_CALENDAR</PageTitle>
      <HeaderBanner title="LABEL_CALENDAR" description="HINT_VIEW_EVENT_REQUEST" />
      <ParentCalendar />
    </PageScroll>
  )
}
