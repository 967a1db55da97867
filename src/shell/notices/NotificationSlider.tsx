import bell from 'lucide/dist/esm/icons/bell.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import { useRef, useState } from 'react'
import { Pressable, ScrollView, View } from 'react-native'
import {
  type Notification,
  type NotificationList,
  useMarkAllNotificationsAsReadMutation,
  useMarkNotificationAsReadMutation,
  useNotificationsQuery,
} from '@/core/api/notifications'
import { ActionCableProvider } from '@/core/live/ActionCableProvider'
import { translate } from '@/core/texts/translate'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { inAppPath } from '@/shell/router/inAppPath'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { Entry } from '@/ui/basics/Entry'
import { Loader } from '@/ui/basics/Loader'
import { LuButton } from '@/ui/basics/LuButton'
import { LuEmptyStateView } from '@/ui/basics/LuEmptyStateView'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { isOlder, useAskAnew } from '@/ui/lists/useAskAnew'
import { useOnScrollEnd } from '@/ui/lists/useOnScrollEnd'
import { LuSlider } from '@/ui/overlays/LuSlider'
import { HeaderMark } from '@/ui/overlays/OverlayHeader'
import { inTurn } from '@/ui/overlays/turns'
import { useMdMediaQuery } from '@/ui/theme/responsive'
import { themed, useTheme } from '@/ui/theme/theme'
import { NotificationCard } from './NotificationCard'
import { NotificationModules } from './notificationModules'

const tabs = [
  { key: 'all', read: null },
  { key: 'unread', read: false },
  { key: 'read', read: true },
] as const
type Tab = (typeof tabs)[number]

const modules = Object.values(NotificationModules)
const shortCount = (count: number) => (count > 500 ? '500+' : String(count))

const useStyles = themed(theme => ({
  bell: { minWidth: 32, minHeight: 40, alignItems: 'center' },
  badge: {
    position: 'absolute',
    top: -2,
    left: 14,
    minWidth: 20,
    height: 18,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.full,
  },
  panel: { flex: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(2),
    minHeight: 56,
    paddingHorizontal: theme.space(4),
  },
  markAll: { flexShrink: 1, paddingHorizontal: theme.space(2) },
  tabs: { flexDirection: 'row', borderBottomWidth: 1, borderColor: theme.color('gray.300') },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(2),
    minHeight: 44,
    paddingHorizontal: theme.space(4),
    borderBottomWidth: 2,
    outlineOffset: -2,
  },
  count: { minWidth: 24, alignItems: 'center', paddingHorizontal: 4, borderRadius: theme.radius.sm },
}))

/** The notices of a tab, up to a page. */
function useNotices(tab: Tab, page: number) {
  const list = useNotificationsQuery({ query: '', page, per_page: 15, filter: { read: tab.read, modules } })
  return { ...list, askAnew: useAskAnew(list) }
}

/** The bell with the number of unread notices, and the panel that lists them. */
export function NotificationSlider({ compact = false }: { compact?: boolean }) {
  const theme = useTheme()
  const styles = useStyles()
  const { currentUser } = useUserAuthority()
  const [isOpen, setOpen] = useState(false)
  const [tab, setTab] = useState<Tab>(tabs[0])
  const [page, setPage] = useState(1)
  const list = useNotices(tab, page)
  const unread = list.data?.meta.unread ?? 0

  /** Only the first page takes the place of what the list holds. */
  function startOver() {
    setPage(1)
    list.askAnew()
  }

  return (
    <ActionCableProvider
      channelName="UserNotificationChannel"
      initialData={{ user_id: currentUser?._id }}
      skip={!currentUser}
      // Something may have come while nobody listened.
      onConnect={time => isOlder(list, time) && list.askAnew()}
      // Whoever is reading keeps their place; a closed panel opens with what is new.
      onReceive={isOpen ? list.askAnew : startOver}
    >
      <LuTouchableOpacity
        testID="notificationIcon"
        aria-label={`${translate('LABEL_NOTIFICATIONS')}, ${shortCount(unread)} ${translate('LABEL_UNREAD')}`}
        onPress={() => setOpen(true)}
        style={styles.bell}
      >
        <LuIcon name={bell} size={20} color={compact ? 'white' : 'black54'} />
        {unread > 0 && (
          <View style={[styles.badge, { backgroundColor: theme.color(compact ? 'white' : 'primary.700') }]}>
            <UIText size={10} weight="semiBold" color={compact ? 'primary.700' : 'white'}>
              {shortCount(unread)}
            </UIText>
          </View>
        )}
      </LuTouchableOpacity>
      <NotificationPanel
        isOpen={isOpen}
        onClose={() => {
          setOpen(false)
          // What has come meanwhile stands on the first page.
          setPage(1)
          // It isn't asked for while another page is on its way.
          if (page > 1 && list.isFetching) list.askAnew()
        }}
        notices={list.currentData?.notifications}
        counts={list.data?.meta}
        isLoading={list.isFetching && !list.currentData}
        onRetry={list.refetch}
        tab={tab}
        onTabChange={next => {
          setTab(next)
          setPage(1)
        }}
        onEndReached={() => {
          const next = list.currentData?.meta.next
          if (!next || list.isFetching) return
          // It is the page already when its first request has failed.
          if (next === page) list.refetch()
          else setPage(next)
        }}
        onMarked={startOver}
      />
    </ActionCableProvider>
  )
}

type NotificationPanelProps = {
  isOpen: boolean
  onClose: () => void
  notices?: Notification[]
  /** Of all the person's notices, whatever the tab. */
  counts?: NotificationList['meta']
  isLoading: boolean
  onRetry: () => unknown
  tab: Tab
  onTabChange: (tab: Tab) => void
  onEndReached: () => void
  onMarked: () => void
}

function NotificationPanel({ isOpen, onClose, notices, counts, isLoading, tab, ...on }: NotificationPanelProps) {
  const theme = useTheme()
  const styles = useStyles()
  const router = useExtendedRouter()
  const isWide = useMdMediaQuery()
  const [markAll, allMark] = useMarkAllNotificationsAsReadMutation()
  const [markOne, oneMark] = useMarkNotificationAsReadMutation()
  const scrollEndProps = useOnScrollEnd(on.onEndReached)
  const heights = useRef({ room: 0, content: 0 })
  const isMarking = allMark.isLoading || oneMark.isLoading

  /** On a tall screen a page may leave room for the next: such a list can't be scrolled to its end. */
  function fillRoom(measured: { room: number } | { content: number }) {
    const { room, content } = Object.assign(heights.current, measured)
    if (content > 0 && content <= room) on.onEndReached()
  }

  async function openNotice({ notification_id, meta }: Notification) {
    await inTurn(onClose)()
    const target = inAppPath(meta.redirect)
    if (target) router.push(target)
    await markOne({ notificationId: notification_id })
    on.onMarked()
  }

  return (
    <LuSlider isOpen={isOpen} onClose={onClose} label="LABEL_NOTIFICATIONS" style={{ width: isWide ? 630 : '90%' }}>
      <View style={styles.panel}>
        <View style={styles.header}>
          <UIText text="LABEL_NOTIFICATIONS" heading={2} size={16} weight="semiBold" style={{ flexGrow: 1 }} />
          <LuButton
            variant="ghost"
            size="sm"
            color="black60"
            testID="markAllAsRead"
            style={styles.markAll}
            isDisabled={!counts?.unread || isMarking}
            onPress={async () => {
              await markAll()
              on.onMarked()
            }}
          >
            HINT_MARK_ALL_READ
          </LuButton>
          <HeaderMark icon={x} color="darkBlack" onPress={onClose} />
        </View>
        <View role="tablist" style={styles.tabs}>
          {tabs.map(entry => {
            const isSelected = entry === tab
            return (
              <Pressable
                key={entry.key}
                role="tab"
                aria-selected={isSelected}
                testID={entry.key}
                onPress={() => on.onTabChange(entry)}
                style={[styles.tab, { borderColor: isSelected ? theme.color('primary.600') : 'transparent' }]}
              >
                <UIText
                  text={`LABEL_${entry.key.toUpperCase()}`}
                  weight="semiBold"
                  color={isSelected ? 'primary.700' : 'black60'}
                />
                <View style={[styles.count, { backgroundColor: theme.color(isSelected ? 'primary.700' : 'gray.200') }]}>
                  <UIText size={12} color={isSelected ? 'white' : 'gray.700'}>
                    {shortCount(counts?.[entry.key] ?? 0)}
                  </UIText>
                </View>
              </Pressable>
            )
          })}
        </View>
        {isLoading ? (
          <Loader />
        ) : !notices ? (
          <ErrorPanel retry={on.onRetry} />
        ) : (
          <LuEmptyStateView isEmpty={notices.length === 0} message="There are no notifications yet!">
            <ScrollView
              {...scrollEndProps}
              onLayout={({ nativeEvent }) => fillRoom({ room: nativeEvent.layout.height })}
              onContentSizeChange={(_, content) => fillRoom({ content })}
            >
              {notices.map(notice => (
                <Entry key={notice.notification_id} item={notice}>
                  {notice => <NotificationCard notification={notice} onPress={() => openNotice(notice)} />}
                </Entry>
              ))}
            </ScrollView>
          </LuEmptyStateView>
        )}
      </View>
    </LuSlider>
  )
}
