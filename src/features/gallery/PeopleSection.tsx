import { useState } from 'react'
import { View } from 'react-native'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { AcronymLogo } from '@/ui/people/AcronymLogo'
import { EmailAndRole } from '@/ui/people/EmailAndRole'
import { LuAvatar } from '@/ui/people/LuAvatar'
import { LuGroupAvatar } from '@/ui/people/LuGroupAvatar'
import { Person } from '@/ui/people/Person'
import { PhoneLine } from '@/ui/people/PhoneLine'
import { RoomGroup } from '@/ui/people/RoomGroup'
import { SelectRoom } from '@/ui/people/SelectRoom'
import { StudentCard } from '@/ui/people/StudentCard'
import { StudentGroups } from '@/ui/people/StudentGroups'
import { StudentInfoCard } from '@/ui/people/StudentInfoCard'
import { UIProfileCard } from '@/ui/people/UIProfileCard'
import { Specimen } from './Specimen'

const photo = '/favicon.svg'
const rooms = [{ name: 'Sunflowers', primary: true }, { name: 'Foxes' }, { name: 'Music room' }]
const stages = ['LABEL_NIDO', 'LABEL_TODDLER', 'LABEL_PRIMARY', 'LABEL_ELEMENTARY']

export default function PeopleSection() {
  const [chosen, setChosen] = useState(['eva', 'foxes'])
  const deselect = (id: string) => setChosen(chosen.filter(other => other !== id))
  return (
    <>
      <Specimen title="LuAvatar" style={{ alignItems: 'center' }}>
        {(['xs', 'sm', 'md', 'lg', 'xl'] as const).map(size => (
          <LuAvatar key={size} size={size} name="Mia" aria-label={`Mia, ${size}`} />
        ))}
        <LuAvatar size="lg" source={photo} borderWidth={2} borderColor="primary.500" aria-label="Mia with her photo" />
        <LuAvatar size="lg" source="/no-such-photo.png" name="Mia" aria-label="Mia, whose photo is gone" />
      </Specimen>

      <Specimen title="Person" style={{ gap: 32, alignItems: 'center' }}>
        <Person size="xs" name="Mia Berger" photo={photo} about="Toddler (3 years, 1 month)" />
        <Person size="xs" name="Anna-Katharina von Allmen" nameLength={20} about="+41 79 123 45 67" />
        <Person name="Jonas Berger" />
        <Person name="Jonas Berger" photo={photo} about="LABEL_PARENT" />
        <Person name="👩‍👧 Eva & Mia" about="eva@oakvane.test" />
        <Person name="Foxes" photo={<AcronymLogo text="Foxes" />} about={<RoomGroup rooms={rooms} />} />
        <Person size="md" name="Mia Berger" photo={photo} about="Thursday November 2nd, 2023" />
        <Person isStacked name="Mia Berger" about="LABEL_TODDLER" />
      </Specimen>

      <Specimen title="AcronymLogo">
        {[...stages, ...rooms.map(room => room.name), 'Ladybirds', 'Atelier', 'Birch', 'Oak', 'A', 'T', ''].map(
          text => (
            <AcronymLogo key={text} text={text} />
          ),
        )}
        <AcronymLogo text="Sunflowers" size="md" />
        <AcronymLogo text="Sunflowers" size={18} fontSize={8} />
        <AcronymLogo text="Sunflowers" noSeed />
      </Specimen>

      <Specimen title="LuGroupAvatar">
        <LuGroupAvatar max={4} _avatar={{ size: 'xs' }}>
          {['Mia', 'Jonas', 'Leni', 'Emil', 'Nora', 'Paul'].map(name => (
            <LuAvatar key={name} source={name === 'Jonas' ? photo : null} name={name} />
          ))}
        </LuGroupAvatar>
        <LuGroupAvatar max={2} _avatar={{ size: 32 }}>
          <LuAvatar name="Mia" />
          <LuAvatar name="Leni" />
        </LuGroupAvatar>
      </Specimen>

      <Specimen title="RoomGroup, SelectRoom" style={{ gap: 32, alignItems: 'center' }}>
        <RoomGroup rooms={rooms} />
        <RoomGroup rooms={rooms} acronymLogoSize={18} acronymLogofontSize={8} />
        <RoomGroup rooms={rooms.slice(1)} />
        <RoomGroup />
        <SelectRoom
          rooms={rooms}
          trigger={trigger => (
            <LuTouchableOpacity {...trigger} style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
              <AcronymLogo text="Sunflowers" />
              <UIText>Sunflowers</UIText>
              <UIText size={12}>+2</UIText>
            </LuTouchableOpacity>
          )}
        />
      </Specimen>

      <Specimen title="UIProfileCard">
        <View style={{ width: 340, gap: 12 }}>
          {chosen.includes('eva') && (
            <UIProfileCard id="eva" name="Eva Berger" email="eva@oakvane.test" profile={photo} onDeselect={deselect} />
          )}
          {chosen.includes('foxes') && (
            <UIProfileCard id="foxes" room={{ name: 'Foxes' }} email=" " onDeselect={deselect} />
          )}
        </View>
        <View style={{ width: 340, gap: 12 }}>
          <UIProfileCard id="mia" name="Mia Berger" ageGroup="Toddler" primaryRoom="Sunflowers" relation="Sibling" />
          <UIProfileCard id="leni" name="Leni Berger" ageGroup="Nido" noBorderWidth paddingHorizontal={0} />
        </View>
      </Specimen>

      <Specimen title="EmailAndRole" style={{ gap: 32 }}>
        <EmailAndRole email="jonas@oakvane.test" roleName="parent" />
        <EmailAndRole email="migrated+17@oakvane.test" roleName="teacher" />
      </Specimen>

      <Specimen title="PhoneLine" style={{ gap: 32 }}>
        <PhoneLine name="Jonas Berger" phone="+41791234567" />
        <PhoneLine name="Eva Berger" />
      </Specimen>

      <Specimen title="StudentCard, StudentGroups" style={{ gap: 32, alignItems: 'center' }}>
        <StudentCard
          student={{ name: 'Mia Berger', stage: 'toddler', avatar: { url: photo, blob: photo } }}
          fact={{ title: 'LABEL_GROUP', value: 'Foxes' }}
        />
        <StudentGroups
          student={{ name: 'Mia Berger', rooms: rooms.map(room => ({ _id: room.name, ...room })) }}
          onChange={() => {}}
        />
      </Specimen>

      <Specimen title="StudentInfoCard" style={{ gap: 32 }}>
        <StudentInfoCard name="Mia Berger" stage="toddler" dob="2023-11-02" avatarUrl={photo} />
        <StudentInfoCard name="Anna-Katharina von Allmen" stage="elementary" dob="2018-04-20" />
        <StudentInfoCard name="Jonas Berger" phone="+41 79 123 45 67" />
      </Specimen>
    </>
  )
}
