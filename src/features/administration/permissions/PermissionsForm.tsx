import check from 'lucide/dist/esm/icons/check.mjs'
import minus from 'lucide/dist/esm/icons/minus.mjs'
import { Platform, View } from 'react-native'
import type { PermissionAction } from '@/core/api/permissions'
import { useManifestQuery } from '@/core/api/tenant'
import { translate } from '@/core/texts/translate'
import { StringUtils } from '@/core/utils/StringUtils'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { LuCheckbox } from '@/ui/choices/LuCheckbox'
import { CardGrid } from '@/ui/layout/CardGrid'
import { useLgMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { PERMISSIONS_ACTION_DISPLAY_MAP, PERMISSIONS_DISPLAY_MAP } from './permissionWords'
import type { PermissionModule } from './rights'

type PermissionsFormProps = {
  module: PermissionModule
  canEdit: boolean
  /** Something in any of the modules waits to be saved. */
  hasChanged: boolean
  onSwitch: (actions: PermissionAction[], isOn: boolean) => void
  /** Saves all modules. */
  onSave: () => unknown
}

const useStyles = themed(theme => ({
  panel: { gap: theme.space(4) },
  // The list of modules is longer than the window: what the lower ones hold stays in view.
  widePanel: { flex: 1, ...(Platform.OS === 'web' && { position: 'sticky' as never, top: theme.space(4) }) },
  head: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', gap: theme.space(4) },
  words: { flex: 1, gap: theme.space(1) },
  action: { minHeight: 28 },
}))

/** What can be done in one module, to be switched by those who may. */
export function PermissionsForm({
  module: { name, actions },
  canEdit,
  hasChanged,
  onSwitch,
  onSave,
}: PermissionsFormProps) {
  const styles = useStyles()
  const isLarge = useLgMediaQuery()
  const { data: manifest } = useManifestQuery()
  const { title } = PERMISSIONS_DISPLAY_MAP[name]!
  const count = actions.filter(({ enabled }) => enabled).length
  return (
    <View style={[styles.panel, isLarge && styles.widePanel]}>
      <View style={styles.head}>
        <View style={styles.words}>
          <UIText text={title} heading={2} size={18} weight="semiBold" />
          <UIText color="black60">
            {translate('HINT_PROVIDE_MODULE_ACCESS', {
              manifestName: StringUtils.capitalizeFirstLetter(manifest?.name ?? ''),
            })}
          </UIText>
        </View>
        {canEdit && (
          <LuButton testID="saveBtn" aria-disabled={!hasChanged} onPress={hasChanged ? onSave : undefined}>
            BTN_SAVE
          </LuButton>
        )}
      </View>
      <LuCheckbox
        testID="selectAllCheckBox"
        isChecked={count > 0}
        iconName={count > 0 && count < actions.length ? minus : check}
        isDisabled={!canEdit}
        onChange={isOn => onSwitch(actions, isOn)}
      >
        LABEL_SELECT_ALL
      </LuCheckbox>
      <CardGrid columns={{ base: 3 }} role="group" aria-label={translate(title)}>
        {actions.map(action => {
          const words = PERMISSIONS_ACTION_DISPLAY_MAP[action.name]
          return (
            <View key={action._id} style={styles.action}>
              {words && (
                <LuCheckbox
                  testID={action.name}
                  isChecked={action.enabled}
                  isDisabled={!canEdit}
                  onChange={isOn => onSwitch([action], isOn)}
                >
                  {words.title}
                </LuCheckbox>
              )}
            </View>
          )
        })}
      </CardGrid>
    </View>
  )
}
