import archive from 'lucide/dist/esm/icons/archive.mjs'
import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import calendarDays from 'lucide/dist/esm/icons/calendar-days.mjs'
import calendarRange from 'lucide/dist/esm/icons/calendar-range.mjs'
import clock from 'lucide/dist/esm/icons/clock.mjs'
import info from 'lucide/dist/esm/icons/info.mjs'
import layoutGrid from 'lucide/dist/esm/icons/layout-grid.mjs'
import pencil from 'lucide/dist/esm/icons/pencil.mjs'
import plane from 'lucide/dist/esm/icons/plane.mjs'
import trash from 'lucide/dist/esm/icons/trash.mjs'
import users from 'lucide/dist/esm/icons/users.mjs'
import utensils from 'lucide/dist/esm/icons/utensils.mjs'
import { useState } from 'react'
import { View } from 'react-native'
import { LuButton } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { LuDropdown } from '@/ui/fields/LuDropdown'
import { ActionMenu } from '@/ui/menus/ActionMenu'
import { CopyIcon } from '@/ui/menus/CopyIcon'
import { DropDownSelector } from '@/ui/menus/DropDownSelector'
import { LuGridMenu } from '@/ui/menus/LuGridMenu'
import { LuMenu } from '@/ui/menus/LuMenu'
import { LuPopover } from '@/ui/menus/LuPopover'
import { LuRadioMenu } from '@/ui/menus/LuRadioMenu'
import { LuTooltip } from '@/ui/menus/LuTooltip'
import { StatusMenu } from '@/ui/menus/StatusMenu'
import { LuHealthPopover } from '@/ui/people/LuHealthPopover'
import { UIProfileMenu } from '@/ui/people/UIProfileMenu'
import { Specimen } from './Specimen'

const actions = [
  { name: 'LABEL_EDIT', icon: pencil, testID: 'leaveEdit' },
  { name: 'LABEL_ARCHIVE', icon: archive },
  { name: 'LABEL_REMOVE', icon: trash, testID: 'leaveRemove' },
]
const places = [
  { name: 'LABEL_LEAVE_MANAGEMENT', icon: plane },
  { name: 'LABEL_ATTENDANCE', icon: clock },
  { name: 'LABEL_MEAL_MANAGEMENT', icon: utensils },
  { name: 'LABEL_GROUPS', icon: users },
  { name: 'LABEL_EVENT_TYPE', icon: calendar },
]
const periods = [
  { name: 'LABEL_DAILY', icon: calendar },
  { name: 'LABEL_WEEKLY', icon: calendarRange },
  { name: 'LABEL_MONTHLY', icon: calendarDays },
]
const states = [
  { label: 'LABEL_REQUESTED', value: 'requested' },
  { label: 'LABEL_COMPLETED', value: 'completed' },
  { label: 'LABEL_CANCELLED', value: 'cancelled' },
]
const children = [
  { name: 'Mia Berger', relation: 'Toddler | Sunflowers' },
  { name: 'Jonas Berger', relation: 'Elementary | Foxes' },
  { name: 'Leni Berger', relation: 'LABEL_NIDO' },
]

export default function MenusSection() {
  const [chosen, setChosen] = useState('nothing yet')
  const [period, setPeriod] = useState([1])
  const [state, setState] = useState('requested')
  const items = actions.map(action => ({ ...action, onPress: () => setChosen(action.name) }))

  return (
    <>
      <Specimen title="LuMenu, ActionMenu" note={`Chosen: ${chosen}`}>
        <LuMenu
          items={[...items, { key: 'version', Component: Version }]}
          trigger={trigger => <LuButton {...trigger}>Leave of Mia</LuButton>}
        />
        <LuMenu items={[]} trigger={trigger => <LuButton {...trigger}>Not to be seen</LuButton>} />
        <ActionMenu actions={items} aria-label="Actions for Mia" />
        <ActionMenu actions={[]} aria-label="Actions for Jonas" />
        <ActionMenu actions={items} disabled aria-label="Actions for Leni" />
      </Specimen>

      <Specimen title="DropDownSelector, LuRadioMenu, StatusMenu">
        <DropDownSelector items={periods} activeFilterIndexes={period} onPress={setPeriod} width={162} />
        <LuRadioMenu
          title="LABEL_STATUS"
          items={states}
          value={state}
          onChange={setState}
          trigger={trigger => (
            <LuButton {...trigger} variant="subtle">
              Choose a state
            </LuButton>
          )}
        />
        <StatusMenu items={states} value={state} onChange={setState} triggerChild={state} />
        <StatusMenu items={[]} triggerChild="no choice" />
      </Specimen>

      <Specimen title="LuGridMenu">
        {[4, 5].map(count => (
          <LuGridMenu
            key={count}
            items={places.slice(0, count).map(place => ({ ...place, onPress: () => setChosen(place.name) }))}
            trigger={trigger => (
              <LuButton {...trigger} variant="subtle" LeftIconName={layoutGrid}>
                {`${count} places`}
              </LuButton>
            )}
          />
        ))}
      </Specimen>

      <Dropdowns />

      <Specimen title="UIProfileMenu, LuPopover, LuHealthPopover">
        <UIProfileMenu
          label="Children of Eva Berger"
          items={children}
          trigger={trigger => (
            <LuButton {...trigger} variant="outline">
              Eva's children
            </LuButton>
          )}
        />
        {(['bottom', 'right'] as const).map(placement => (
          <LuPopover
            key={placement}
            headerText="Tour Completion Note"
            rightChild={<LuIcon name={pencil} size={32} color="primary.500" />}
            placement={placement}
            trigger={trigger => (
              <LuButton {...trigger} variant="outline">
                {`Note, ${placement}`}
              </LuButton>
            )}
          >
            <UIText size={12} style={{ padding: 8 }}>
              The family came with both children and would like to begin after the summer.
            </UIText>
          </LuPopover>
        ))}
        <LuHealthPopover
          healthCategories={['Asthma', 'Peanuts', 'Lactose']}
          trigger={trigger => (
            <LuTouchableOpacity {...trigger} aria-label="Health concerns of Mia" style={{ minHeight: 28 }}>
              <LuIcon name={info} color="primary.500" size={20} />
            </LuTouchableOpacity>
          )}
        />
      </Specimen>

      <Specimen title="LuTooltip, CopyIcon" style={{ alignItems: 'center' }}>
        <LuTooltip label="The school closes at 15:00 today">
          <LuButton variant="outline">Point at me</LuButton>
        </LuTooltip>
        <UIText>+41 79 123 45 67</UIText>
        <CopyIcon value="+41791234567" />
      </Specimen>
    </>
  )
}

const Version = () => (
  <UIText size={12} color="black60" style={{ paddingHorizontal: 16 }}>
    Version 1.0.0
  </UIText>
)

function Dropdowns() {
  const [leave, setLeave] = useState('')
  const [child, setChild] = useState('mia')
  return (
    <Specimen title="LuDropdown">
      <View style={{ width: 260 }}>
        <LuDropdown
          label="LABEL_LEAVE_TYPE"
          value={leave}
          onChange={setLeave}
          items={[
            { name: 'LABEL_SICK_LEAVE', value: 'sick_leave', icon: utensils },
            { name: 'LABEL_HOLIDAY', value: 'holiday', icon: plane },
          ]}
        />
      </View>
      <View style={{ width: 260 }}>
        <LuDropdown
          label="LABEL_SELECT_CHILD"
          value={child}
          onChange={setChild}
          items={[
            { name: 'Mia Berger', value: 'mia', avatar: '/favicon.svg' },
            ...['Jonas', 'Leni', 'Emil', 'Nora', 'Paul', 'Ida', 'Theo', 'Ella'].map(name => ({
              name: `${name} Berger`,
              value: name,
            })),
          ]}
        />
      </View>
      <View style={{ width: 260 }}>
        <LuDropdown label="LABEL_GROUP" items={[]} />
      </View>
      <View style={{ width: 260 }}>
        <LuDropdown label="LABEL_GROUP" disabled value="a" items={[{ name: 'Sunflowers', value: 'a' }]} />
      </View>
    </Specimen>
  )
}
