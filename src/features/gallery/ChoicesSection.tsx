import check from 'lucide/dist/esm/icons/check.mjs'
import minus from 'lucide/dist/esm/icons/minus.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import { useState } from 'react'
import { View } from 'react-native'
import { written } from '@/core/texts/translate'
import { UIText } from '@/ui/basics/UIText'
import { ChipStrip } from '@/ui/choices/ChipStrip'
import { ColorChips } from '@/ui/choices/ColorChips'
import { IncrementCounter } from '@/ui/choices/IncrementCounter'
import { LuCheckbox } from '@/ui/choices/LuCheckbox'
import { LuChipGroup } from '@/ui/choices/LuChipGroup'
import { LuChipItem } from '@/ui/choices/LuChipItem'
import { LuGroupRadio } from '@/ui/choices/LuGroupRadio'
import { LuRadioCardGroup } from '@/ui/choices/LuRadioCardGroup'
import { UISwitch } from '@/ui/choices/UISwitch'
import { LuAvatar } from '@/ui/people/LuAvatar'
import { Specimen } from './Specimen'

const rooms = ['Acorn', 'Beech', 'Cedar', 'Dogwood', 'Elm', 'Fir', 'Ginkgo', 'Hazel']
const days = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday']

export default function ChoicesSection() {
  return (
    <>
      <Chips />
      <Checkboxes />
      <Radios />
      <Others />
    </>
  )
}

function Chips() {
  const [chosen, setChosen] = useState([0])
  const [guests, setGuests] = useState(['Anna Meier', 'Luca Rossi', 'Mia Keller'])
  return (
    <>
      <Specimen title="LuChipGroup" note="One period; up to two afternoons; any allergies">
        <View style={{ width: '100%', gap: 16 }}>
          <LuChipGroup singular indexes={[1]} aria-label="Period">
            <LuChipItem>Daily</LuChipItem>
            <LuChipItem>Weekly</LuChipItem>
            <LuChipItem>Monthly</LuChipItem>
          </LuChipGroup>
          <LuChipGroup max={2} indexes={chosen} onSelectionChange={setChosen} aria-label="Afternoons">
            {days.map(day => (
              <LuChipItem key={day} rightIconName={check} disabled={day === 'Wednesday'}>
                {day}
              </LuChipItem>
            ))}
          </LuChipGroup>
          <UIText size={12}>{`Chosen: ${chosen.map(i => days[i]).join(', ') || 'none'}`}</UIText>
          <LuChipGroup variant="outline" indexes={[0]} aria-label="Allergies">
            <LuChipItem>Peanuts</LuChipItem>
            <LuChipItem>Milk</LuChipItem>
            <LuChipItem>Eggs</LuChipItem>
          </LuChipGroup>
        </View>
      </Specimen>

      <Specimen title="ChipStrip" note="All rooms of the school">
        <View style={{ width: '100%', maxWidth: 360 }}>
          <ChipStrip>
            <LuChipGroup aria-label="Rooms" style={{ flexWrap: 'nowrap' }}>
              {rooms.map(room => (
                <LuChipItem key={room}>{room}</LuChipItem>
              ))}
            </LuChipGroup>
          </ChipStrip>
        </View>
      </Specimen>

      <ColoredChips />

      <Specimen title="LuChipItem" note="To remove a guest; to tell only; in a colour of its own">
        {guests.map(name => (
          <LuChipItem
            key={name}
            variant="outline"
            leftChipProfile={<LuAvatar aria-hidden size={20} name={name} />}
            rightIconName={x}
            iconDisabled
            onSelectionChange={() => setGuests(guests.filter(guest => guest !== name))}
          >
            {name}
          </LuChipItem>
        ))}
        <LuChipItem bgColor="primary.50" textColor="primary.800">
          12 parents
        </LuChipItem>
        <LuChipItem textColor="black87" style={{ backgroundColor: '#f5d2f9' }}>
          Parents’ evening
        </LuChipItem>
      </Specimen>
    </>
  )
}

function ColoredChips() {
  const [type, setType] = useState('Festivals')
  const types = ['Holidays', 'General information', 'Festivals', 'Birthday', 'Parents evening']
  return (
    <Specimen title="ColorChips">
      <ColorChips
        aria-label="Event type"
        options={types.map(name => ({ value: name, label: written(name) }))}
        value={type}
        onChange={setType}
      />
      <ColorChips disable aria-label="Type of a past event" options={[{ value: 1, label: 'Holidays' }]} value={1} />
    </Specimen>
  )
}

function Checkboxes() {
  const [children, setChildren] = useState(['Mia'])
  const all = ['Mia', 'Noah', 'Lea']
  const isAll = children.length === all.length
  return (
    <Specimen title="LuCheckbox">
      <View style={{ gap: 16 }}>
        <LuCheckbox
          isChecked={children.length > 0}
          iconName={isAll ? undefined : minus}
          onChange={() => setChildren(isAll ? [] : all)}
        >
          All children
        </LuCheckbox>
        {all.map(name => (
          <LuCheckbox
            key={name}
            isChecked={children.includes(name)}
            onChange={isChecked =>
              setChildren(isChecked ? [...children, name] : children.filter(child => child !== name))
            }
          >
            {name}
          </LuCheckbox>
        ))}
      </View>
      <View style={{ gap: 16, maxWidth: 320 }}>
        <LuCheckbox isChecked isDisabled>
          Registration fee
        </LuCheckbox>
        <LuCheckbox isDisabled>Extended care</LuCheckbox>
        <LuCheckbox isChecked colorScheme="success">
          Signed in
        </LuCheckbox>
        <LuCheckbox textColor="black60">
          Herewith I confirm that all information above is correct and in case of changes I will notify the school.
        </LuCheckbox>
        <LuCheckbox aria-label="Choose Mia" />
      </View>
    </Specimen>
  )
}

function Radios() {
  const [swims, setSwims] = useState<boolean>()
  const [stage, setStage] = useState('toddler')
  const [discount, setDiscount] = useState(50)
  return (
    <>
      <Specimen title="LuGroupRadio">
        <View style={{ width: '100%', maxWidth: 480, gap: 24 }}>
          <LuGroupRadio
            aria-label="Can your child swim?"
            value={swims}
            onChange={setSwims}
            options={[
              { label: 'Yes', value: true },
              { label: 'No', value: false },
            ]}
          />
          <LuGroupRadio
            aria-label="Age group"
            direction="column"
            value={stage}
            onChange={setStage}
            options={[
              { label: 'Nido (3 months to 18 months)', value: 'nido' },
              { label: 'Toddler (18 months to 3 years)', value: 'toddler' },
              { label: 'Elementary (3 years to 6 years)', value: 'elementary' },
            ]}
          />
          <LuGroupRadio
            aria-label="Created"
            disable
            value="7"
            options={[
              { label: 'Last 7 Days', value: '7' },
              { label: 'Last 14 Days', value: '14' },
            ]}
          />
        </View>
      </Specimen>
      <Specimen title="LuRadioCardGroup">
        <View style={{ width: '100%', maxWidth: 480 }}>
          <LuRadioCardGroup
            aria-label="Discount on tuition fees"
            value={discount}
            onChange={setDiscount}
            options={[
              { label: '25 %', value: 25 },
              { label: '50 %', value: 50 },
              { label: 'No discount', value: 0 },
            ]}
          />
        </View>
      </Specimen>
    </>
  )
}

function Others() {
  const [quantity, setQuantity] = useState(1)
  const [isOn, setOn] = useState(true)
  return (
    <Specimen title="IncrementCounter and UISwitch" style={{ alignItems: 'center' }}>
      <View style={{ width: 160 }}>
        <IncrementCounter aria-label="vouchers" min={1} value={quantity} onChange={setQuantity} />
      </View>
      <UISwitch isChecked={isOn} onValueChange={setOn}>
        Replies from guests
      </UISwitch>
      <UISwitch aria-label="Reminders" isChecked={false} />
      <UISwitch aria-label="Two-step sign-in" isChecked isDisabled />
    </Specimen>
  )
}
