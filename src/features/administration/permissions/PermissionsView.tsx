import { Form, useField, useForm } from 'react-final-form'
import { View } from 'react-native'
import { latestOf, type Reading } from '@/core/api/latestOf'
import { readOnReturn } from '@/core/api/lists'
import { type PermissionSet, usePermissionsQuery, useUpdatePermissionsMutation } from '@/core/api/permissions'
import type { UserRole } from '@/core/enums/users'
import { translate } from '@/core/texts/translate'
import { isSame } from '@/core/utils/mergeChanges'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { useKeptState } from '@/shell/router/kept'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { EmptyState } from '@/ui/basics/EmptyState'
import { CategoryCardRow } from '@/ui/choices/CategoryCardRow'
import { useFormOnOverlay } from '@/ui/entries/entries'
import { KeptHint } from '@/ui/entries/KeptHint'
import { useFormSession } from '@/ui/entries/useFormSession'
import { useKeptField } from '@/ui/entries/useKeptField'
import { useLgMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { PermissionsForm } from './PermissionsForm'
import { PERMISSIONS_DISPLAY_MAP } from './permissionWords'
import { type Rights, rightsOf, shownModules, withRights } from './rights'

type PermissionsViewProps = {
  /** A role or a person. */
  ownerId: string
  /** The role, or that of the person. */
  roleName: UserRole
}

/** What a role or a person may do, module by module. */
export function PermissionsView({ ownerId, roleName }: PermissionsViewProps) {
  const read = usePermissionsQuery({ permissionable_id: ownerId }, readOnReturn)
  const { currentData: set, refetch } = read
  if (!set) return <MissingAnswers reads={[read]} />
  return <RightsForm key={ownerId} ownerId={ownerId} set={set} roleName={roleName} refetch={refetch} />
}

const useStyles = themed(theme => ({
  page: { gap: theme.space(3), padding: theme.space(4) },
  modulePage: { gap: theme.space(4) },
  wide: { flexDirection: 'row', alignItems: 'flex-start' },
  modules: { flexDirection: 'row', flexWrap: 'wrap' },
  wideModules: { width: 348 },
  module: { flexGrow: 1, flexBasis: 208 },
}))

type RightsFormProps = PermissionsViewProps & {
  set: PermissionSet
  refetch: () => Reading<PermissionSet>
}

/** The rights are a form like any other: what was switched waits for whoever looks at something else meanwhile. */
function RightsForm({ ownerId, set, roleName, refetch }: RightsFormProps) {
  const [updatePermissions] = useUpdatePermissionsMutation()
  const { form, submit, isResumed } = useFormSession<Rights>({
    keptAs: `rights of ${ownerId}`,
    initialValues: rightsOf(set),
    latest: () => latestOf(refetch(), rightsOf),
    onSave: rights => updatePermissions({ ...set, permissions: withRights(shownModules(set), rights) }),
    refetch,
  })
  useFormOnOverlay(form)
  const styles = useStyles()
  return (
    <Form<Rights> form={form} onSubmit={submit} subscription={{}}>
      {() => (
        <View style={styles.page}>
          {isResumed && <KeptHint />}
          <Modules set={set} roleName={roleName} />
        </View>
      )}
    </Form>
  )
}

function Modules({ set, roleName }: Pick<RightsFormProps, 'set' | 'roleName'>) {
  const styles = useStyles()
  const isLarge = useLgMediaQuery()
  const { currentUserHasPermission } = useUserAuthority()
  const { submit } = useForm()
  useKeptField('rights')
  const { input, meta } = useField<Rights['rights']>('rights', { isEqual: isSame })
  const modules = withRights(shownModules(set), { rights: input.value })
  const [chosen, choose] = useKeptState<string | undefined>('module', undefined)
  const open = modules.find(({ name }) => name === chosen) ?? modules[0]
  if (!open) return <EmptyState />
  return (
    <View style={[styles.modulePage, isLarge && styles.wide]}>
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
        hasChanged={meta.dirty ?? false}
        onSwitch={(actions, isOn) =>
          input.onChange({ ...input.value, ...Object.fromEntries(actions.map(({ _id }) => [_id, isOn])) })
        }
        onSave={submit}
      />
    </View>
  )
}
