/** The staff's live dashboard of who is in. */
export { AttendanceListing as default } from './AttendanceListing'
