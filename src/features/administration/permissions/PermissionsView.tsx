import { View } from 'react-native'
import { isDone } from '@/core/api/isRefused'
import { latestOf, type Reading } from '@/core/api/latestOf'
import { keptFresh } from '@/core/api/lists'
import { type PermissionSet, usePermissionsQuery, useUpdatePermissionsMutation } from '@/core/api/permissions'
import type { UserRole } from '@/core/enums/users'
import { translate } from '@/core/texts/translate'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { useKeptState } from '@/shell/router/kept'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { EmptyState } from '@/ui/basics/EmptyState'
import { CategoryCardRow } from '@/ui/choices/CategoryCardRow'
import { useLgMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { PermissionsForm } from './PermissionsForm'
import { PERMISSIONS_DISPLAY_MAP } from './permissionWords'
import { useSwitches } from './switches'

type PermissionsViewProps = {
  /** A role or a person. */
  ownerId: string
  /** The role, or that of the person. */
  roleName: UserRole
}

/** What a role or a person may do, module by module. */
export function PermissionsView({ ownerId, roleName }: PermissionsViewProps) {
  const read = usePermissionsQuery({ permissionable_id: ownerId }, keptFresh)
  const { currentData: set, refetch } = read
  return set ? <Modules set={set} roleName={roleName} refetch={refetch} /> : <MissingAnswers reads={[read]} />
}

const useStyles = themed(theme => ({
  page: { gap: theme.space(4), padding: theme.space(4) },
  wide: { flexDirection: 'row', alignItems: 'flex-start' },
  modules: { flexDirection: 'row', flexWrap: 'wrap' },
  wideModules: { width: 348 },
  module: { flexGrow: 1, flexBasis: 208 },
}))

type ModulesProps = Pick<PermissionsViewProps, 'roleName'> & {
  set: PermissionSet
  refetch: () => Reading<PermissionSet>
}

function Modules({ set, roleName, refetch }: ModulesProps) {
  const styles = useStyles()
  const isLarge = useLgMediaQuery()
  const { currentUserHasPermission } = useUserAuthority()
  const [updatePermissions] = useUpdatePermissionsMutation()
  const { modules, switchedIn, hasChanged, onSwitch } = useSwitches(set)
  const [chosen, choose] = useKeptState<string | undefined>('module', undefined)
  const open = modules.find(({ name }) => name === chosen) ?? modules[0]

  async function save() {
    const permissions = (await latestOf(refetch(), switchedIn)) ?? modules
    const outcome = await updatePermissions({ ...set, permissions })
    // Until then it looks as if there were still something to save.
    if (isDone(outcome)) await refetch()
  }

  if (!open) return <EmptyState />
  return (
    <View style={[styles.page, isLarge && styles.wide]}>
      <View style={isLarge ? styles.wideModules : styles.modules}>
        {modules.map(({ name, actions }) => {
          const { iconName, title, subTitle } = PERMISSIONS_DISPLAY_MAP[name]!
          return (
            <View key={name} style={!isLarge && styles.module}>
              <CategoryCardRow
                icon={iconName}
                title={title}
                subtitle={translate(subTitle, { count: actions.length })}
                isSelected={name === open.name}
                onPress={() => choose(name)}
              />
            </View>
          )
        })}
      </View>
      <PermissionsForm
        module={open}
        canEdit={currentUserHasPermission([`permission.update.${roleName}`])}
        hasChanged={hasChanged}
        onSwitch={onSwitch}
        onSave={save}
      />
    </View>
  )
}
