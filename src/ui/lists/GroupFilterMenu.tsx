import chevronDown from 'lucide/dist/esm/icons/chevron-down.mjs'
import chevronUp from 'lucide/dist/esm/icons/chevron-up.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import { ScrollView, View } from 'react-native'
import { useAllGroupsQuery } from '@/core/api/groups'
import { translate, written } from '@/core/texts/translate'
import { LuButton } from '@/ui/basics/LuButton'
import { LuDangerButton } from '@/ui/basics/LuDangerButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { LuChipItem, type LuChipItemProps } from '@/ui/choices/LuChipItem'
import { Popup } from '@/ui/menus/Popup'
import { AcronymLogo } from '@/ui/people/AcronymLogo'
import { themed } from '@/ui/theme/theme'
import { groupFilterText, toggleGroup } from './groupFilter'

type GroupFilterMenuProps = {
  /** The chosen groups by their `ref_id`; none stands for all. */
  groupIds: string[]
  /** Told of the whole new choice at every press, while the menu stays open. */
  onGroupIdsChange: (ids: string[]) => void
}

const useStyles = themed(theme => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.space(4),
    padding: theme.space(4),
    paddingBottom: theme.space(2),
  },
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: theme.space(2),
    paddingHorizontal: theme.space(4),
    paddingVertical: theme.space(2),
  },
  footer: { flexDirection: 'row', justifyContent: 'flex-end', gap: theme.space(3), padding: theme.space(4) },
}))

/** Narrows a list of the staff to some of the school's groups. */
export function GroupFilterMenu({ groupIds, onGroupIdsChange }: GroupFilterMenuProps) {
  const styles = useStyles()
  const { data: groups = [] } = useAllGroupsQuery()
  const heading = translate('LABEL_ATTENDANCE_BY_GROUPS')

  return (
    <Popup
      label={heading}
      width={500}
      maxWidth={500}
      trigger={trigger => (
        <LuButton {...trigger} variant="outline" endIconName={trigger['aria-expanded'] ? chevronUp : chevronDown}>
          {groupFilterText(groups, groupIds)}
        </LuButton>
      )}
    >
      {close => (
        <>
          <View style={styles.header}>
            <UIText weight="semiBold" style={{ flexShrink: 1 }}>
              {heading}
            </UIText>
            <LuTouchableOpacity aria-label="BTN_CLOSE" onPress={close}>
              <LuIcon name={x} size={20} color="black54" />
            </LuTouchableOpacity>
          </View>
          <ScrollView style={{ flexShrink: 1 }} contentContainerStyle={styles.chips}>
            <GroupChip selected={groupIds.length === 0} onSelectionChange={() => onGroupIdsChange([])}>
              All
            </GroupChip>
            {groups.map(({ _id, ref_id, name }) => (
              <GroupChip
                key={_id}
                selected={groupIds.includes(ref_id)}
                onSelectionChange={() => onGroupIdsChange(toggleGroup(groupIds, ref_id))}
                leftChipProfile={<AcronymLogo text={name} size={24} />}
              >
                {written(name)}
              </GroupChip>
            ))}
          </ScrollView>
          <View style={styles.footer}>
            <LuDangerButton
              size="sm"
              onPress={() => {
                onGroupIdsChange([])
                close()
              }}
            >
              BTN_CLEAR
            </LuDangerButton>
            <LuButton size="sm" onPress={close}>
              BTN_APPLY
            </LuButton>
          </View>
        </>
      )}
    </Popup>
  )
}

function GroupChip({ selected, ...chip }: LuChipItemProps) {
  return (
    <LuChipItem
      {...chip}
      selected={selected}
      variant="outline"
      rounded={18}
      textColor={selected ? 'white' : 'black87'}
      style={{ minHeight: 36 }}
    />
  )
}
