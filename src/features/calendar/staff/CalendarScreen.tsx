/** The calendar of the staff. */
export { AdminCalendar as default } from './AdminCalendar'
