/*
 * Shows one camp in full: picture, notice on registration, description, cost, seats, days and
 * files, and a warning when seats run short. It serves families and the office; with a `childId`
 * it also reads how that child stands, and without one it sends no such request. The camp itself
 * comes from outside, so fresh numbers of seats depend on whoever passes it in.
 */
import { skipToken } from '@reduxjs/toolkit/query'
import armchair from 'lucide/dist/esm/icons/armchair.mjs'
import banknote from 'lucide/dist/esm/icons/banknote.mjs'
import bell from 'lucide/dist/esm/icons/bell.mjs'
import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import { View } from 'react-native'
import tent from '@/assets/images/camp.svg'
import { type Camp, type ParticipationDetails, useCampParticipationDetailsQuery } from '@/core/api/camps'
import { readOnReturn } from '@/core/api/lists'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { money } from '@/core/utils/money'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { FoldedText } from '@/ui/basics/FoldedText'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { LuChipItem } from '@/ui/choices/LuChipItem'
import { Attachments } from '@/ui/files/Attachments'
import { IconFact } from '@/ui/layout/IconFact'
import { AlertMessage } from '@/ui/notes/AlertMessage'
import { WarningStrip } from '@/ui/notes/WarningStrip'
import { themed } from '@/ui/theme/theme'
import { registrationNotice } from './campRules'

/**
 * Used for the banner as well as for the drawing that stands in for it, so the text below starts
 * at the same height either way.
 */
const pictureHeight = 177

const useStyles = themed(theme => ({
  picture: { alignItems: 'center', justifyContent: 'center', backgroundColor: theme.color('primary.50') },
  about: { gap: theme.space(5), padding: theme.space(4) },
  words: { gap: theme.space(2) },
  facts: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.space(5) },
  fact: { flexGrow: 1, flexBasis: 140 },
  days: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.space(2), paddingTop: theme.space(1) },
}))

/**
 * Both optional props concern a child. Without them nobody counts as registered, and the notice
 * depends on the dates alone.
 */
type CampDetailsProps = {
  camp: Camp
  /** For whom a family looks at it. */
  childId?: string
  /** How the child stands there, until this has been read for the details themselves. */
  place?: ParticipationDetails
}

/** All that there is to know of a camp. */
export function CampDetails({ camp, childId, place }: CampDetailsProps) {
  const styles = useStyles()
  const { name, description, banner, cost, slots, slot_availability, dates, attachments = [] } = camp
  // `skipToken` keeps the query from running when there is no child to ask about.
  const read = useCampParticipationDetailsQuery(
    childId ? { camp_id: camp._id, child_id: childId } : skipToken,
    readOnReturn,
  )
  // What has been read goes before `place`, even where it says that the child is not registered.
  // `currentData` is empty while another camp or child is being loaded, so an answer about the
  // previous one is not used; `place` fills the gap.
  const isRegistered = (read.currentData?.participation_details ?? place)?.registered
  // A registered child needs no word on registering, so the notice is dropped without a look at
  // the dates.
  const notice = isRegistered ? undefined : registrationNotice(dates)
  return (
    <View>
      <View style={styles.picture}>
        {banner?.url ? (
          <UIImage source={banner.url} fit="cover" width="100%" height={pictureHeight} />
        ) : (
          <UIImage source={tent} width={96} height={pictureHeight} />
        )}
      </View>
      {notice && <WarningStrip text={notice} />}
      <View style={styles.about}>
        <View style={styles.words}>
          <UIText heading={2} size={18} weight="semiBold">
            {name}
          </UIText>
          {!!description && <FoldedText>{description}</FoldedText>}
        </View>
        <View style={styles.facts}>
          <IconFact icon={banknote} label="LABEL_COST" style={styles.fact}>
            {money(cost)}
          </IconFact>
          <IconFact icon={armchair} label="Seats" style={styles.fact}>
            {slots}
          </IconFact>
        </View>
        {dates.length > 0 && (
          <IconFact icon={calendar} label="LABEL_CAMP_DATES">
            <View style={styles.days}>
              {dates.map(date => (
                <LuChipItem key={date} textColor="black87">
                  {DateUtils.formatDate(date)}
                </LuChipItem>
              ))}
            </View>
          </IconFact>
        )}
        {attachments.length > 0 && <Attachments attachments={attachments} />}
        <CampSlotAvailabilityMessage slotAvailability={slot_availability} />
      </View>
    </View>
  )
}

/** From how many free seats on a family may take its time. */
const manySeats = 6

/** Says so when few seats are left, or none. */
export function CampSlotAvailabilityMessage({ slotAvailability }: { slotAvailability?: number }) {
  const { isExternalUser } = useUserAuthority()
  // An unknown number is not the same as none, so `undefined` shows nothing. With the limit of 6,
  // six free seats give no message, five give the number left, and zero gives the text for a full
  // camp.
  if (slotAvailability === undefined || slotAvailability >= manySeats) return null
  // Users from outside get a text of their own, under another key than the one for staff.
  const none = isExternalUser ? 'HINT_NO_SLOTS_CONTACT_ADMIN' : 'HINT_NO_SLOTS_AVAILABLE'
  // The count has to be filled into the text, so that one is translated here, while `none` is
  // passed on as a key.
  const message = slotAvailability === 0 ? none : translate('LABEL_SLOTS_LEFT', { count: slotAvailability })
  return <AlertMessage type="warning" icon={bell} message={message} />
}
