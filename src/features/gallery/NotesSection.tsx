import bell from 'lucide/dist/esm/icons/bell.mjs'
import calendar from 'lucide/dist/esm/icons/calendar-days.mjs'
import tent from 'lucide/dist/esm/icons/tent.mjs'
import ticket from 'lucide/dist/esm/icons/ticket.mjs'
import { useState } from 'react'
import { View } from 'react-native'
import { urlByName, useManifestQuery } from '@/core/api/tenant'
import { translate } from '@/core/texts/translate'
import { FoldedText } from '@/ui/basics/FoldedText'
import { LuProgressBar } from '@/ui/basics/LuProgressBar'
import { UIBlurView } from '@/ui/basics/UIBlurView'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { CategoryCardRow } from '@/ui/choices/CategoryCardRow'
import { StyledCardWrapper } from '@/ui/layout/StyledCardWrapper'
import { TruncatedMiddleText } from '@/ui/menus/TruncatedMiddleText'
import { AlertMessage } from '@/ui/notes/AlertMessage'
import { DetailNote } from '@/ui/notes/DetailNote'
import { LuHint } from '@/ui/notes/LuHint'
import { LuNote } from '@/ui/notes/LuNote'
import { Note } from '@/ui/notes/Note'
import { ShortNote } from '@/ui/notes/ShortNote'
import { UIInfoCard } from '@/ui/notes/UIInfoCard'
import { UITruncateText } from '@/ui/notes/UITruncateText'
import { WarningStrip } from '@/ui/notes/WarningStrip'
import { Person } from '@/ui/people/Person'
import { Specimen } from './Specimen'

const column = {
  flexDirection: 'column',
  flexWrap: 'nowrap',
  alignItems: 'stretch',
  maxWidth: 560,
  width: '100%',
} as const

const categories = [
  { key: 'voucher', icon: ticket, title: 'Voucher' },
  { key: 'extra_day', icon: calendar, title: 'Extra days' },
  { key: 'camp', icon: tent, title: 'Camps', subtitle: '3 Permissions' },
]

const request = `
<h2>Grandparents’ afternoon</h2>
<p>Mia’s <strong>grandparents</strong> would like to <em>read</em> to the <u>Squirrels</u> on Friday. They bring:</p>
<ol>
  <li>a picture book about the forest</li>
  <li>cake, all of it
    <ul><li>without nuts</li><li>without <s>sugar</s> honey</li></ul>
  </li>
</ol>
<blockquote>Please tell us by Wednesday whether the reading corner is free.</blockquote>
<p>More on <a href="https://oakvane.test/reading">our reading page</a>, or call
<a href="tel:+41445550199">044 555 01 99</a>.</p>
<script>alert('never')</script>`

const campText =
  'Five days in the forest: we build a hut, cook over the fire, look for tracks in the morning and tell each other ' +
  'stories in the evening. Bring boots, a rain jacket, a lamp and your favourite cuddly toy. We meet at the edge of ' +
  'the forest at eight and are back at the school by five. In heavy rain we stay in the barn.'

export default function NotesSection() {
  const [category, setCategory] = useState('voucher')
  const icons = useManifestQuery().data?.icons
  return (
    <>
      <Specimen title="UIInfoCard" style={column}>
        <UIInfoCard info="HINT_CHILD_NOT_SCHEDULED" />
        <UIInfoCard info="HINT_REGISTER_PARENT" variant="warning" />
      </Specimen>
      <Specimen title="LuHint" style={column}>
        <LuHint textKey="HINT_LONG_TERM_MEAL_SUBS" params={{ date: '4th Jan, 2027' }} />
        <LuHint textKey="Mia is already on leave on this day" bgColor="red8" width={320} />
      </Specimen>
      <Specimen title="AlertMessage" style={column}>
        <AlertMessage icon={bell} message="12 places left on this day" />
        <AlertMessage icon={bell} type="warning" message={translate('LABEL_SLOTS_LEFT', { count: 3 })} />
        <AlertMessage icon={bell} iconColor="error.500" message="HINT_NO_SLOTS_CONTACT_ADMIN" />
      </Specimen>
      <Specimen title="LuProgressBar" style={column}>
        <LuProgressBar aria-label="Remaining hours, new voucher" progress={0} />
        <LuProgressBar aria-label="Remaining hours, spring voucher" progress={0.35} color="success.500" />
        <LuProgressBar aria-label="Remaining hours, unused voucher" progress={1} />
        <LuProgressBar aria-label="Sending photos" indeterminate />
      </Specimen>
      <Specimen title="ShortNote" style={column}>
        <ShortNote emoji="☝️" description="HINT_PARENTS_CHARGED_10CHF_MEAL" />
        <ShortNote
          emoji="🚫"
          description="Toddlers come for at least 18 hours a week; this plan has 12."
          backgroundColor="error.50"
        />
      </Specimen>
      <Specimen title="DetailNote" style={column}>
        <DetailNote description="HINT_MULTIPLE_CHILD_DISCOUNT" />
        <DetailNote description="HINT_PRICING_FOR_MONTH" fontSize={14} />
        <DetailNote description="HINT_REGISTER_CHILD" emoji="👶" />
      </Specimen>
      <Specimen title="Note" style={column}>
        <Note label="LABEL_PLEASE_NOTE" info={translate('HINT_ACCEPT_OR_RESCHEDULE_EVENT', { name: 'Mara Steiner' })} />
        <Note info="HINT_JOINING_DATE_NOTICE" />
      </Specimen>
      <Specimen title="LuNote" style={column}>
        <LuNote>
          <UIText size={12}>You have already asked for another date of this tour.</UIText>
        </LuNote>
      </Specimen>
      <Specimen title="UITruncateText" note="What people formatted, without anything that could act." style={column}>
        <UITruncateText text={request} />
      </Specimen>
      <Specimen title="FoldedText" style={column}>
        <FoldedText>{campText}</FoldedText>
        <FoldedText>Five days in the forest.</FoldedText>
      </Specimen>
      <Specimen title="WarningStrip" style={column}>
        <WarningStrip text="LABEL_REGISTRATION_NOT_ALLOWED" />
      </Specimen>
      <Specimen title="TruncatedMiddleText">
        <TruncatedMiddleText text="Anna-Lena Baumgarten" maxLength={20} weight="semiBold" />
        <TruncatedMiddleText text="Anna-Lena Baumgartner" maxLength={20} weight="semiBold" />
        <TruncatedMiddleText text="Maximilian Alexander von Hohenberg-Sternfels" maxLength={30} />
      </Specimen>
      <Specimen title="CategoryCardRow" style={{ ...column, gap: 0, maxWidth: 346 }}>
        {categories.map(({ key, ...card }) => (
          <CategoryCardRow key={key} {...card} isSelected={key === category} onPress={() => setCategory(key)} />
        ))}
      </Specimen>
      <Specimen title="StyledCardWrapper" style={column}>
        <StyledCardWrapper borderColor="primary.200" style={{ gap: 12 }}>
          <Person size="xs" name="Mia Steiner" about="Age Group: Toddler" />
        </StyledCardWrapper>
      </Specimen>
      <Specimen title="UIBlurView" style={column}>
        <View style={{ height: 206, justifyContent: 'flex-end' }}>
          <View style={{ position: 'absolute', inset: 0 }}>
            <UIImage source={urlByName(icons, 'event_type_banner')} fit="cover" width="100%" height="100%" />
          </View>
          <UIBlurView intensity={60} tint="light" style={{ padding: 12 }}>
            <UIText weight="semiBold">summer-party.jpg</UIText>
            <UIText size={12}>2.4 MB</UIText>
          </UIBlurView>
        </View>
      </Specimen>
    </>
  )
}
