/*
 * Builds the gallery page for tabs, accordions, steps and swiping out of separate specimens, which
 * the default export stacks in order. The texts are fixed samples; the manifest query supplies
 * just the address of one banner picture. The specimens share no state: where a component is
 * controlled, the function around it keeps the value in its own useState and updates it from the
 * component's callback. Values that several renders or several bars read, such as the list of
 * tabs, sit at module level.
 */
import baby from 'lucide/dist/esm/icons/baby.mjs'
import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import clock from 'lucide/dist/esm/icons/clock.mjs'
import heart from 'lucide/dist/esm/icons/heart-pulse.mjs'
import info from 'lucide/dist/esm/icons/info.mjs'
import receipt from 'lucide/dist/esm/icons/receipt-text.mjs'
import sun from 'lucide/dist/esm/icons/sun.mjs'
import { useRef, useState } from 'react'
import { ScrollView, type ScrollViewInstance, View } from 'react-native'
import { urlByName, useManifestQuery } from '@/core/api/tenant'
import { money } from '@/core/utils/money'
import { EntryButtons } from '@/ui/basics/EntryButtons'
import { LuButton } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuImageBackground } from '@/ui/basics/LuImageBackground'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { CategoryPanels } from '@/ui/choices/CategoryPanels'
import { LuChipGroup } from '@/ui/choices/LuChipGroup'
import { LuChipItem } from '@/ui/choices/LuChipItem'
import { LuExpandable } from '@/ui/choices/LuExpandable'
import { LuExpandableItem } from '@/ui/choices/LuExpandableItem'
import { UISwitch } from '@/ui/choices/UISwitch'
import { HeaderBanner } from '@/ui/layout/HeaderBanner'
import { InformationRows } from '@/ui/layout/InformationRows'
import { InformationSection, InformationSheet } from '@/ui/layout/InformationSheet'
import { LuAccordion } from '@/ui/layout/LuAccordion'
import { LuProgressStepIndicator } from '@/ui/layout/LuProgressStepIndicator'
import { LuSwipeable } from '@/ui/layout/LuSwipeable'
import { LuTabs } from '@/ui/layout/LuTabs'
import { useScrollToIndex } from '@/ui/layout/useScrollToIndex'
import { Specimen } from './Specimen'

/**
 * The gallery's list of sections imports this module lazily without picking a name, so the
 * component has to stay the default export. Accordions and Panels are constants assigned further
 * down, which works because they are read on rendering, when the whole module has run.
 */
export default function TabsSection() {
  return (
    <>
      <Banners />
      <Tabs />
      <Panels />
      <Accordions />
      <Options />
      <Steps />
      <Row />
      <Photos />
    </>
  )
}

function Banners() {
  // Until the manifest has arrived it is undefined, and the optional chain passes undefined on to
  // urlByName instead of throwing. The picture's height is set to 120 by hand, so it does not hang
  // on the answer.
  const { data: manifest } = useManifestQuery()
  return (
    <Specimen title="HeaderBanner and LuImageBackground">
      <View style={{ width: '100%', gap: 12 }}>
        <HeaderBanner title="LABEL_ATTENDANCE" description="HINT_ATTENDANCE" />
        <HeaderBanner title="LABEL_AUTHORIZED_PICKUPS" description="HINT_AUTHORIZED_PICKUPS_INFO" />
        <LuImageBackground
          height={120}
          borderRadius={8}
          justifyContent="flex-end"
          source={urlByName(manifest?.icons, 'header_banner')}
          alt="The school on a windy day"
        >
          <UIText weight="bold" color="primary.900" style={{ padding: 12 }}>
            At the foot of a picture
          </UIText>
        </LuImageBackground>
      </View>
    </Specimen>
  )
}

/**
 * Body for the tabs in profile, whose entries name a component and its props apart instead of
 * holding a finished element.
 */
const Section = ({ text }: { text: string }) => <UIText style={{ padding: 16 }}>{text}</UIText>
/**
 * The order counts: Tabs turns a reported position back into a key through this array, and its
 * slice(3) shows whatever stands from the fourth entry on, now sign-in and bills. Keys have to be
 * unique, and bills has to remain, as Tabs starts on it.
 */
const profile = [
  { key: 'general', title: 'General', iconName: baby, component: Section, props: { text: 'Mia Keller, Toddler' } },
  { key: 'health', title: 'Health', iconName: heart, component: Section, props: { text: 'Allergic to peanuts' } },
  { key: 'leave', title: 'Leave Management', iconName: calendar, component: Section, props: { text: 'No leave' } },
  { key: 'sign-in', title: 'Student Sign In', iconName: clock, component: Section, props: { text: 'In at 08:12' } },
  { key: 'bills', title: 'Billing', iconName: receipt, component: Section, props: { text: 'Nothing to pay' } },
]

function Tabs() {
  // Kept as a key although LuTabs reports an index. Choosing the second tab gives i = 1,
  // profile[1] has the key health, and that goes back in as activeTabKey. The lookup may assume an
  // entry because the index refers to the same array that was passed as tabs.
  const [key, setKey] = useState('bills')
  // Only the second bar is tied to the state above. The first and third get neither key nor
  // callback, so a choice in the second leaves them as they are.
  return (
    <Specimen
      title="LuTabs"
      note="Opens on its first tab; on the tab that the screen names; without room around the bar"
    >
      <View style={{ width: '100%', height: 140 }}>
        <LuTabs tabs={profile} />
      </View>
      <View style={{ width: '100%', height: 140 }}>
        <LuTabs tabs={profile} activeTabKey={key} onChangeTabIndex={i => setKey(profile[i]!.key)} />
      </View>
      <View style={{ width: '100%', height: 140 }}>
        <LuTabs tabs={profile.slice(3)} noTabBarPadding />
      </View>
    </Specimen>
  )
}

/**
 * Each accordion shows another mix of props: open from the start, one nested in another, an action
 * beside the title, and sizes of its own without a border. The nested one has no children, which
 * shows a title standing alone. The delete handler is empty, so the sample entry stays when it is
 * pressed.
 */
const Accordions = () => (
  <Specimen title="LuAccordion">
    <View style={{ width: '100%', maxWidth: 400, gap: 12 }}>
      <LuAccordion title="GENERAL INFORMATION" iconName={baby} initiallyOpen>
        <UIText>Mia Keller, born 4 March 2021, starts on Monday 17 August 2026.</UIText>
      </LuAccordion>
      <LuAccordion title="HEALTH CONCERN">
        <LuAccordion title="Peanut allergy" />
      </LuAccordion>
      <LuAccordion title="Bee stings" action={<EntryButtons name="Bee stings" onDelete={() => {}} />}>
        <UIText>The pen is in the bag.</UIText>
      </LuAccordion>
      <LuAccordion
        title="By creation date"
        iconName={calendar}
        fontSize={16}
        pxSummary={16}
        pySummary={16}
        borderWidth={0}
      >
        <UIText>Last 7 days</UIText>
      </LuAccordion>
    </View>
  </Specimen>
)

function Options() {
  // Position of the open item among the mornings, not its number of days: 1 is the item with 5
  // mornings. It may be undefined because allowToggle lets the open item be closed again, leaving
  // none chosen.
  const [open, setOpen] = useState<number | undefined>(1)
  // For the second item i is 1 and days is 5, so its amount is money(5 * 210), that is
  // money(1050). The info button is drawn only where open equals i, so it moves with the open item
  // and vanishes when open is undefined. The two lists below have a constant index and no
  // onChange, so nothing here follows what is pressed in them.
  return (
    <Specimen title="LuExpandable" note="Mornings, which may stay unchosen; afternoons; a question">
      <View style={{ width: '100%', maxWidth: 480 }}>
        <LuExpandable allowToggle index={open} onChange={setOpen} aria-label="Mornings">
          {[3, 5].map((days, i) => (
            <LuExpandableItem
              key={days}
              title={`${days} Mornings`}
              description={`This schedule includes ${days} mornings a week and you can, however, choose to add afternoons & extended care`}
              timeRange="08:00 - 12:00"
              amount={money(days * 210)}
              rightChild={
                open === i && (
                  <LuTouchableOpacity aria-label="What it costs">
                    <LuIcon name={info} color="primary.500" />
                  </LuTouchableOpacity>
                )
              }
            >
              <UIText>From Monday on</UIText>
            </LuExpandableItem>
          ))}
        </LuExpandable>
      </View>
      <View style={{ width: '100%', maxWidth: 480 }}>
        <LuExpandable index={0} aria-label="Afternoons">
          <LuExpandableItem compact title="1 Afternoon" leftIcon={sun} timeRange="12:00 - 16:00" amount="140 CHF">
            <LuChipGroup singular aria-label="Day">
              <LuChipItem>Monday</LuChipItem>
              <LuChipItem>Thursday</LuChipItem>
            </LuChipGroup>
          </LuExpandableItem>
          <LuExpandableItem compact title="2 Afternoons" leftIcon={sun} timeRange="12:00 - 16:00" />
        </LuExpandable>
        <LuExpandable index={1} aria-label="Is there anything we should know about your child’s health?">
          <LuExpandableItem compact title="Yes" src="/favicon.svg" />
          <LuExpandableItem compact title="No" src="/favicon.svg" />
        </LuExpandable>
      </View>
    </Specimen>
  )
}

function Steps() {
  // Counted from zero, like the 0 given to the second indicator, so 1 begins at Health Concerns,
  // the middle one of three.
  const [step, setStep] = useState(1)
  // Passing onStepChange is what sets the first indicator apart from the second, which merely
  // shows its step. The number of labels and totalSteps are given separately and have to be kept
  // equal by hand.
  return (
    <Specimen title="LuProgressStepIndicator" note="The steps are buttons here; those of a form only tell">
      <View style={{ width: '100%' }}>
        <LuProgressStepIndicator
          labels={['General Information', 'Health Concerns', 'Schedules']}
          totalSteps={3}
          currentStep={step}
          onStepChange={setStep}
        />
        <LuProgressStepIndicator labels={['Parent information', 'Address']} totalSteps={2} currentStep={0} />
      </View>
    </Specimen>
  )
}

/**
 * Each text also serves as the React key of its chip, so no two may be alike.
 */
const states = ['All', 'Draft', 'Due', 'Overdue', 'Paid', 'Cancelled', 'Refunded']

function Row() {
  // Shared by the ScrollView, which fills it on mounting, and the hook, which scrolls through it.
  // It is null during the first render, so it is of use only to handlers that run later.
  const row = useRef<ScrollViewInstance>(null)
  // The hook relies on two events: onLayout tells it the width of the row, and a selection tells
  // it where to go. Choosing Due, the third chip, calls scrollToIndex(2).
  const { scrollToIndex, handleUpdateViewWidth } = useScrollToIndex({ scrollViewRef: row, length: 4 })
  // The maximum width of 320 keeps the row narrow on a wide screen too, so that the chips have a
  // reason to scroll. The selection arrives as an array, of which the first index is taken; an
  // empty one would give undefined.
  return (
    <Specimen title="useScrollToIndex" note="The chosen chip moves to the left">
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        onLayout={handleUpdateViewWidth}
        style={{ maxWidth: 320 }}
      >
        <LuChipGroup
          singular
          indexes={[0]}
          onSelectionChange={([i]) => scrollToIndex(i)}
          aria-label="State of the bills"
        >
          {states.map(state => (
            <LuChipItem key={state}>{state}</LuChipItem>
          ))}
        </LuChipGroup>
      </ScrollView>
    </Specimen>
  )
}

/**
 * Photos wraps around at the length of this array, so a caption can be added here without touching
 * the arithmetic.
 */
const photos = ['Snow in the garden', 'Baking bread', 'The first swim']

function Photos() {
  const [i, setI] = useState(0)
  // Adding the length before taking the remainder keeps the index from turning negative. Back from
  // the first photo gives (0 - 1 + 3) % 3 = 2, the last, whereas -1 % 3 is -1 in JavaScript.
  // Forward from the last gives (2 + 1 + 3) % 3 = 0.
  const turn = (by: number) => setI((i + by + photos.length) % photos.length)
  // Swiping left goes on to the next caption, swiping right goes back. The picture is the same for
  // all of them; only the text changes. The outer box clips whatever moves past its edges.
  return (
    <Specimen title="LuSwipeable" note="Push it to the left or the right">
      <View style={{ width: 320, height: 120, overflow: 'hidden' }}>
        <LuSwipeable onSwipeLeft={() => turn(1)} onSwipeRight={() => turn(-1)}>
          <LuImageBackground height={120} borderRadius={8} source="/pictures/event_type_banner.svg">
            <UIText size={16} weight="bold" align="center">
              {photos[i]}
            </UIText>
          </LuImageBackground>
        </LuSwipeable>
      </View>
    </Specimen>
  )
}

/**
 * Unlike the tabs in profile, each category carries its panel as a finished element. The value of
 * a row may be text or an element, as the switch shows; that switch has a fixed value and no
 * handler.
 */
const Panels = () => (
  <Specimen title="CategoryPanels and InformationSheet">
    <View style={{ width: '100%' }}>
      <CategoryPanels
        categories={[
          {
            key: 'basics',
            icon: baby,
            title: 'LABEL_BASIC_INFORMATION',
            panel: (
              <InformationSheet actions={<LuButton size="sm">BTN_EDIT</LuButton>} aside={<UIText>Siblings</UIText>}>
                <InformationSection title="LABEL_BASIC_INFORMATION">
                  <InformationRows
                    rows={[
                      { title: 'LABEL_NAME', value: 'Mia Keller' },
                      { title: 'LABEL_STATUS', value: <UISwitch aria-label="In care" value /> },
                    ]}
                  />
                </InformationSection>
              </InformationSheet>
            ),
          },
          { key: 'health', icon: heart, title: 'BTN_HEALTH', panel: <UIText>No concerns</UIText> },
        ]}
      />
    </View>
  </Specimen>
)
