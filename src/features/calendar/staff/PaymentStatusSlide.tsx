import pencil from 'lucide/dist/esm/icons/pencil.mjs'
import { type Ref, useImperativeHandle } from 'react'
import { View } from 'react-native'
import gear from '@/assets/images/gear.svg'
import { type Event, useEventQuery } from '@/core/api/events'
import { readOnReturn } from '@/core/api/lists'
import { urlByName, useManifestQuery } from '@/core/api/tenant'
import { EventState } from '@/core/enums/events'
import { translate } from '@/core/texts/translate'
import { StringUtils } from '@/core/utils/StringUtils'
import { DeleteEventButton } from '@/features/calendar/parts/DeleteEventButton'
import { EventExpiredBanner } from '@/features/calendar/parts/EventExpiredBanner'
import { EventPicture } from '@/features/calendar/parts/EventPicture'
import { isExpired } from '@/features/calendar/parts/isExpired'
import { MissingAnswers, recordOf } from '@/shell/pages/MissingAnswers'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { useToday } from '@/ui/basics/useToday'
import { LuSidePanel } from '@/ui/overlays/LuSidePanel'
import { OverlayBody } from '@/ui/overlays/OverlayBody'
import { OverlayFooter } from '@/ui/overlays/OverlayFooter'
import { HeaderMark } from '@/ui/overlays/OverlayHeader'
import { useKeptDialog } from '@/ui/overlays/useKeptDialog'
import { EventDetails } from './EventDetails'
import { AddEventSlide } from './editor/AddEventSlide'
import { PaymentStatus } from './PaymentStatus'

export type PaymentStatusSlideHandle = { openSlide: (event: Pick<Event, 'ref_id'>) => void }

const editable: EventState[] = [EventState.APPROVED, EventState.RESCHEDULED]

/** One event with its guests, for the staff, who can change it there. */
export function PaymentStatusSlide({ ref }: { ref: Ref<PaymentStatusSlideHandle> }) {
  const today = useToday()
  const { subject: id = '', isOpen, open, close } = useKeptDialog<string>()
  const editor = useKeptDialog<string>()
  useImperativeHandle(ref, () => ({ openSlide: ({ ref_id }) => open(ref_id) }), [open])
  const read = useEventQuery({ id }, { ...readOnReturn, skip: !isOpen })
  const event = recordOf(read)?.event
  const mayEdit = useUserAuthority().currentUserHasPermission(['calendar.event.update'])

  return (
    <LuSidePanel
      isOpen={isOpen}
      onClose={close}
      title="LABEL_EVENT_DETAILS"
      actionButtons={
        <>
          <DeleteEventButton eventId={id} name={event?.name} afterDelete={close} />
          {event && mayEdit && editable.includes(event.state) && (
            <HeaderMark
              icon={pencil}
              color="black54"
              label={`Edit ${event.name}`}
              testID="EventEdit"
              onPress={() => editor.open(id)}
            />
          )}
        </>
      }
    >
      {event && isExpired(event, today) && <EventExpiredBanner />}
      {event ? (
        <OverlayBody key={event.ref_id} style={{ flex: 1 }}>
          <EventPicture event={event} />
          <View style={{ gap: 20, padding: 24 }}>
            <EventDetails event={event} />
            <PaymentStatus event={event} />
          </View>
        </OverlayBody>
      ) : (
        <View style={{ flex: 1 }}>
          <MissingAnswers reads={[read]} />
        </View>
      )}
      <Organizer />
      <AddEventSlide isOpen={editor.isOpen} onClose={editor.close} eventId={editor.subject} />
    </LuSidePanel>
  )
}

function Organizer() {
  const { data: manifest } = useManifestQuery()
  const manifestName = StringUtils.capitalizeFirstLetter(manifest?.name ?? '')
  return (
    <OverlayFooter align="flex-start">
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
        <UIImage source={gear} width={32} height={32} />
        <UIText text="LABEL_ORGANIZER" size={12} weight="semiBold" />
        <UIText size={12}>{translate('LABEL_LUMENFOLD', { manifestName }).toUpperCase()}</UIText>
        <UIImage source={urlByName(manifest?.icons, 'black_logo')} width={48} height={16} fit="contain" />
      </View>
    </OverlayFooter>
  )
}
