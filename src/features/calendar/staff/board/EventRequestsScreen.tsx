/** What families have asked for, and what has become of it, for the office. */
export { EventRequestListing as default } from './EventRequestListing'
