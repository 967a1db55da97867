/** What families have asked for in place of their care plans, for the office. */
export { ScheduleRequestListing as default } from './ScheduleRequestListing'
