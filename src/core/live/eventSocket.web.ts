import { eventStreamUrl } from '../config/addresses'

/** Connects to the school’s live channels. The session goes along as a cookie. */
export const openEventSocket = async () => new WebSocket(eventStreamUrl)
