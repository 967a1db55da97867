import { skipToken } from '@reduxjs/toolkit/query'
import arrowLeft from 'lucide/dist/esm/icons/arrow-left.mjs'
import comments from 'lucide/dist/esm/icons/messages-square.mjs'
import { useRef, useState } from 'react'
import { ScrollView, type ScrollViewInstance, View } from 'react-native'
import { type Student, useMyChildrenQuery } from '@/core/api/children'
import { useCurrentUserQuery } from '@/core/api/session'
import { urlByName, useManifestQuery } from '@/core/api/tenant'
import { useGetAdminListingQuery } from '@/core/api/users'
import { translate } from '@/core/texts/translate'
import { fullName } from '@/core/utils/fullName'
import { PhoneUtils } from '@/core/utils/PhoneUtils'
import { Loader } from '@/ui/basics/Loader'
import { LuEmptyStateView } from '@/ui/basics/LuEmptyStateView'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { LuChipItem } from '@/ui/choices/LuChipItem'
import { LuModal } from '@/ui/overlays/LuModal'
import { LuAvatar } from '@/ui/people/LuAvatar'
import { Person } from '@/ui/people/Person'
import { themed, useTheme } from '@/ui/theme/theme'

type Contact = { name: string; avatar?: string; phone?: string; role?: string }

const useStyles = themed(theme => ({
  chips: { flexGrow: 0, marginBottom: theme.space(6) },
  contacts: { gap: 20 },
  contact: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: theme.space(3) },
  chat: { width: 44, height: 44, alignItems: 'center', borderRadius: theme.radius.full },
}))

/** The child's primary room, else its first one. */
function roomContact({ rooms = [] }: Student): Contact {
  const room = rooms.find(({ primary }) => primary) ?? rooms[0]
  return { name: room?.name ?? 'N/A', avatar: room?.avatar?.url, phone: room?.phone_number }
}

/** Whom a family can write to: the rooms of its children and the school's office. The chat itself is another app's. */
export function ChatIntegrationModal({ isOpen, onClose }: { isOpen: boolean; onClose: () => void }) {
  return (
    <LuModal isOpen={isOpen} onClose={onClose} headingText="LABEL_CHAT" iconName={arrowLeft} hideFooter>
      <Contacts />
    </LuModal>
  )
}

function Contacts() {
  const styles = useStyles()
  const { data: manifest } = useManifestQuery()
  const { data: user } = useCurrentUserQuery()
  const { data: family, isFetching: isFamilyLoading } = useMyChildrenQuery(user ? { parentId: user._id } : skipToken)
  const { data: office, isFetching: isOfficeLoading } = useGetAdminListingQuery({
    query: '',
    page: 1,
    per_page: 10,
    filter: { state: ['active'] },
  })
  const [selected, setSelected] = useState(0)
  const row = useRef<ScrollViewInstance>(null)
  const width = useRef(1)

  const children = family?.children ?? []
  const chips = [
    ...children.map(({ _id, basic_profile }) => ({
      key: _id,
      label: fullName(basic_profile),
      avatar: basic_profile.avatar?.url,
    })),
    { key: 'office', label: translate('LABEL_ADMIN'), avatar: urlByName(manifest?.icons, 'ellipse_logo') },
  ]
  const child = children[selected]
  const contacts = child
    ? [roomContact(child)]
    : office?.users.map(({ profile, avatar }) => ({
        name: fullName(profile),
        avatar: avatar?.url,
        phone: profile.phone,
        role: 'Admin',
      }))

  if (isFamilyLoading && !family) return <Loader />
  return (
    <>
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        onLayout={event => {
          width.current = event.nativeEvent.layout.width
        }}
        style={styles.chips}
        contentContainerStyle={{ gap: 12 }}
      >
        {chips.map(({ key, label, avatar }, i) => (
          <LuChipItem
            key={key}
            role="radio"
            {...{ 'aria-checked': i === selected }}
            selected={i === selected}
            onSelectionChange={() => {
              setSelected(i)
              row.current?.scrollTo({ x: (i * width.current) / chips.length })
            }}
            leftChipProfile={<LuAvatar aria-hidden source={avatar} name={label} size={20} />}
          >
            {label}
          </LuChipItem>
        ))}
      </ScrollView>
      {!child && isOfficeLoading && !office ? (
        <Loader />
      ) : (
        <LuEmptyStateView isEmpty={contacts?.length === 0} noFlex>
          <View style={styles.contacts}>
            {contacts?.map((contact, i) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: contacts have no identity of their own
              <ContactRow key={i} {...contact} />
            ))}
          </View>
        </LuEmptyStateView>
      )}
    </>
  )
}

function ContactRow({ name, avatar, phone, role }: Contact) {
  const theme = useTheme()
  const styles = useStyles()
  return (
    <View style={styles.contact}>
      <Person
        name={name}
        photo={
          <LuAvatar
            aria-hidden
            source={avatar}
            name={name === 'N/A' ? '-' : name}
            size="sm"
            bgColor={phone ? 'primary.50' : 'gray.300'}
          />
        }
        about={role}
      />
      <LuTouchableOpacity
        aria-label={`Write to ${name}`}
        disabled={!phone}
        onPress={() => PhoneUtils.openInWhatsApp(phone)}
        style={[styles.chat, { backgroundColor: theme.color(phone ? 'primary.50' : 'gray.100') }]}
      >
        <LuIcon name={comments} size={20} color={phone ? 'primary.700' : 'gray.500'} />
      </LuTouchableOpacity>
    </View>
  )
}
