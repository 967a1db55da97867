import arrowLeft from 'lucide/dist/esm/icons/arrow-left.mjs'
import pencil from 'lucide/dist/esm/icons/pencil.mjs'
import tent from 'lucide/dist/esm/icons/tent.mjs'
import trash from 'lucide/dist/esm/icons/trash.mjs'
import { useState } from 'react'
import { ScrollView, View } from 'react-native'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { LuFiltersSlide } from '@/ui/lists/LuFiltersSlide'
import { LuSidePanel } from '@/ui/overlays/LuSidePanel'
import { LuSlider } from '@/ui/overlays/LuSlider'
import { useSmMediaQuery } from '@/ui/theme/responsive'
import { useTheme } from '@/ui/theme/theme'
import { Opened } from './Opened'
import { Specimen } from './Specimen'

const filters = [
  {
    key: 'event_type_id',
    label: 'Event Types',
    type: 'multiple',
    options: [
      { label: 'Parents’ evening', value: 'evening' },
      { label: 'Excursion', value: 'excursion' },
      { label: 'Birthday', value: 'birthday' },
    ],
  },
  {
    key: 'created',
    label: 'LABEL_BY_CREATION_DATE',
    options: [
      { label: 'Last 7 Days', value: '7' },
      { label: 'Last 14 Days', value: '14' },
    ],
  },
]

const days = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday']

export default function PanelsSection() {
  const theme = useTheme()
  const isSmall = useSmMediaQuery()
  const [applied, setApplied] = useState<Record<string, unknown>>({ event_type_id: ['evening', 'excursion'], page: 1 })
  return (
    <>
      <Specimen title="LuSlider" note="A press beside the panel closes it.">
        <Opened by="Show Mia’s week">
          {(isOpen, close) => (
            <LuSlider isOpen={isOpen} onClose={close} style={{ width: isSmall ? '90%' : '40%' }}>
              <ScrollView contentContainerStyle={{ padding: 24, gap: 16 }}>
                <UIText heading={2} size={18} weight="semiBold">
                  Mia’s week
                </UIText>
                {days.map(day => (
                  <UIText key={day}>{`${day}, 08:00 to 15:30`}</UIText>
                ))}
              </ScrollView>
            </LuSlider>
          )}
        </Opened>
        <Opened by="Over a darker screen">
          {(isOpen, close) => (
            <LuSlider
              isOpen={isOpen}
              onClose={close}
              style={{ width: '90%' }}
              overlayStyle={{ backgroundColor: theme.color('black38') }}
            >
              <UIText heading={2} style={{ padding: 24 }}>
                There are no notifications yet!
              </UIText>
            </LuSlider>
          )}
        </Opened>
      </Specimen>

      <Specimen title="LuSidePanel" note="Only its mark, Escape and its owner close it.">
        <Opened by="Show the summer camp">
          {(isOpen, close) => (
            <LuSidePanel
              isOpen={isOpen}
              onClose={close}
              title="LABEL_CAMPS_DETAIL"
              icon={tent}
              actionButtons={
                <>
                  <LuTouchableOpacity aria-label="Edit the summer camp" onPress={() => {}}>
                    <LuIcon name={pencil} size={20} color="black60" />
                  </LuTouchableOpacity>
                  <LuTouchableOpacity aria-label="Delete the summer camp" onPress={() => {}}>
                    <LuIcon name={trash} size={20} color="black60" />
                  </LuTouchableOpacity>
                </>
              }
            >
              <UIText style={{ padding: 24 }}>12 of 16 places are taken.</UIText>
            </LuSidePanel>
          )}
        </Opened>
        <Opened by="Pick a date in a narrow one">
          {(isOpen, close) => (
            <LuSidePanel
              isOpen={isOpen}
              onClose={close}
              title="LABEL_PICK_A_DATE"
              icon={arrowLeft}
              onBack={close}
              width={440}
            />
          )}
        </Opened>
      </Specimen>

      <Specimen title="LuFiltersSlide" note="Choices that were not applied are gone with the panel.">
        <Opened by="Filter the events">
          {(isOpen, close) => (
            <LuFiltersSlide
              isOpen={isOpen}
              onClose={close}
              title="LABEL_FILTER_EVENTS"
              items={filters}
              initialFilterValues={applied}
              onApplyFilters={setApplied}
            />
          )}
        </Opened>
        <View role="status">
          <UIText>{JSON.stringify(applied)}</UIText>
        </View>
      </Specimen>
    </>
  )
}
