import type { Event } from '@/core/api/events'
import { UIImage } from '@/ui/basics/UIImage'

/** The picture over an event: its own, else that of its type. Nothing is drawn without either. */
export const EventPicture = ({ event: { banner, event_type } }: { event: Pick<Event, 'banner' | 'event_type'> }) => (
  <UIImage source={banner?.url || event_type?.banner?.url} fit="cover" width="100%" height={170} />
)
