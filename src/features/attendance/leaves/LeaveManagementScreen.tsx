/** The leaves that families have reported, for the staff. */
export { LeaveListing as default } from './LeaveListing'
