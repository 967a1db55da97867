import { visitorHere } from '@/core/services/visits'
import { useUserAuthority } from '@/shell/session/useUserAuthority'

/** Names who is here, with an account or without. */
export const usePerson = () => useUserAuthority().currentUser?._id ?? visitorHere()
