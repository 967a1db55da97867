import { tokenKey } from '../api/baseApi'
import { eventStreamUrl } from '../config/addresses'
import { LuStorageService } from '../services/LuStorageService'

/** React Native’s own, which takes headers as well. */
type PhoneSocket = new (url: string, protocols: null, options: { headers: Record<string, string> }) => WebSocket

/** Connects to the school’s live channels. An iPhone forgets its cookies with each restart, so the token goes along. */
export async function openEventSocket() {
  const token = await LuStorageService.getItem(tokenKey)
  const Socket = WebSocket as unknown as PhoneSocket
  return new Socket(eventStreamUrl, null, { headers: token ? { Authorization: token } : {} })
}
