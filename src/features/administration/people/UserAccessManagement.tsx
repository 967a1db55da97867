import { useId } from 'react'
import { View } from 'react-native'
import { readOnReturn } from '@/core/api/lists'
import {
  type Role,
  useGetAuthorizedPickupsListingQuery,
  useGetParentListingQuery,
  useRoleListingQuery,
} from '@/core/api/users'
import { UserRole } from '@/core/enums/users'
import { translate } from '@/core/texts/translate'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { PageSheet, StaffPage } from '@/shell/pages/StaffPage'
import { AppLink } from '@/shell/router/AppLink'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { UIText } from '@/ui/basics/UIText'
import { LuChipItem } from '@/ui/choices/LuChipItem'
import { CardGrid } from '@/ui/layout/CardGrid'
import { LuAvatar } from '@/ui/people/LuAvatar'
import { LuGroupAvatar } from '@/ui/people/LuGroupAvatar'
import { themed } from '@/ui/theme/theme'
import { type ListedRole, peopleLists } from './peopleLists'

const cards: Record<ListedRole, { title: string; count: string; hint: string }> = {
  [UserRole.ADMIN]: {
    title: 'LABEL_ADMINISTRATORS',
    count: 'LABEL_COUNT_ADMINS',
    hint: 'HINT_PROVIDES_ADMIN_SUPPORT',
  },
  [UserRole.AUTHORIZED_PICKER]: {
    title: 'LABEL_AUTHORIZED_PICKUPS',
    count: 'LABEL_COUNT_MEMBERS',
    hint: 'HINT_PCIKERS_UAM',
  },
  [UserRole.PARENT]: { title: 'LABEL_PARENTS', count: 'LABEL_COUNT_PARENTS', hint: 'HINT_PARENT_UAM' },
  [UserRole.TEACHER]: { title: 'LABEL_TEACHERS', count: 'LABEL_COUNT_TEACHERS', hint: 'HINT_TEACHER_UAM' },
}

const isListed = (role: Role): role is Role & { name: ListedRole } => role.name in cards

/** The way into the people of the school, by their roles. */
export default function UserAccessManagement() {
  return (
    <StaffPage title="LABEL_USER_ACCESS_MANAGEMENT" description="HINT_MANAGE_ROLES_PERMISSION">
      <PageSheet style={{ flexGrow: 1, padding: 16 }}>
        <RoleCards />
      </PageSheet>
    </StaffPage>
  )
}

function RoleCards() {
  const { currentUserHasPermission } = useUserAuthority()
  const maySee = (name: UserRole) => currentUserHasPermission([`user.view.${name}`])
  const roles = useRoleListingQuery({ query: '', page: 1, per_page: 10 }, readOnReturn)
  // A page of one record is enough to learn how many there are.
  const parents = useGetParentListingQuery({ per_page: 1 }, { ...readOnReturn, skip: !maySee(UserRole.PARENT) })
  const pickups = useGetAuthorizedPickupsListingQuery(
    { per_page: 1 },
    { ...readOnReturn, skip: !maySee(UserRole.AUTHORIZED_PICKER) },
  )
  const totals: Partial<Record<UserRole, number>> = {
    [UserRole.PARENT]: parents.data?.meta.total,
    [UserRole.AUTHORIZED_PICKER]: pickups.data?.meta.total,
  }

  if (!roles.currentData || parents.isLoading || pickups.isLoading) return <MissingAnswers reads={[roles]} />
  const shownRoles = roles.currentData.roles.filter(isListed).filter(({ name }) => maySee(name))
  return (
    <CardGrid role="list" columns={{ base: 1, md: 2 }}>
      {shownRoles.map(({ _id, name, user_count, members }) => (
        <RoleCard key={_id} roleName={name} count={totals[name] ?? user_count} members={members} />
      ))}
    </CardGrid>
  )
}

const useStyles = themed(theme => ({
  link: { flexGrow: 1 },
  card: {
    flexGrow: 1,
    gap: theme.space(3),
    padding: theme.space(4),
    borderWidth: 2,
    borderRadius: theme.radius.md,
    borderColor: theme.color('gray.100'),
    backgroundColor: theme.color('white'),
  },
  lit: { borderColor: theme.color('primary.50'), backgroundColor: theme.color('primary24') },
  pressed: { transform: [{ scale: 0.96 }] },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: theme.space(3) },
  hint: { maxWidth: '70%', flexGrow: 1 },
}))

const shown = 4

type RoleCardProps = { roleName: ListedRole; count: number; members: Role['members'] }

function RoleCard({ roleName, count, members }: RoleCardProps) {
  const styles = useStyles()
  const texts = cards[roleName]
  const countText = translate(texts.count, { count })
  const hintId = useId()
  return (
    <AppLink
      href={peopleLists[roleName].address}
      // Those who listen hear the whole of it only when they stay.
      aria-label={`${translate(texts.title)}, ${countText}`}
      {...{ 'aria-describedby': hintId }}
      style={styles.link}
    >
      {({ pressed, hovered, focused }: { pressed: boolean; hovered?: boolean; focused?: boolean }) => (
        <View style={[styles.card, (pressed || hovered || focused) && styles.lit, pressed && styles.pressed]}>
          <View style={styles.head}>
            <UIText text={texts.title} heading={2} size={16} weight="semiBold" />
            <LuChipItem bgColor="primary.50" textColor="primary.800">
              {countText}
            </LuChipItem>
          </View>
          <UIText nativeID={hintId} text={texts.hint} size={12} color="black60" style={styles.hint} />
          <LuGroupAvatar aria-hidden _avatar={{ size: 'sm' }}>
            {members.slice(0, shown).map(({ name, avatar }, i) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: people can share a name
              <LuAvatar key={i} name={name} source={avatar?.url} />
            ))}
            {members.length > shown && <LuAvatar key="more" bgColor="primary.50">{`+${count - shown}`}</LuAvatar>}
          </LuGroupAvatar>
        </View>
      )}
    </AppLink>
  )
}
