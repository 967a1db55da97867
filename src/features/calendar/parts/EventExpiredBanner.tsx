import { WarningStrip } from '@/ui/notes/WarningStrip'

/** Stands over an event that is over, as `isExpired` tells. */
export const EventExpiredBanner = () => <WarningStrip text="LABEL_EXPIRED_EVENT" />
