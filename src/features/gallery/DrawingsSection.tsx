/*
 * Draws two gallery specimens: a captioned grid of the illustrations and a sample card with
 * VectorBg laid over it. The grid comes entirely from one lookup object, so an illustration joins
 * it by being imported and listed there. The card keeps a press counter whose label changes on a
 * press, which shows that the button beneath the overlay still receives it.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { AttendanceSvg } from '@/illustrations/AttendanceSvg'
import { AuthorizePickupSvg } from '@/illustrations/AuthorizePickupSvg'
import { AuthProfileSvg } from '@/illustrations/AuthProfileSvg'
import { BabySvg } from '@/illustrations/BabySvg'
import { EventIconSvg } from '@/illustrations/EventIconSvg'
import { FolderSvg } from '@/illustrations/FolderSvg'
import { GeneralSvg } from '@/illustrations/GeneralSvg'
import { HealthSvg } from '@/illustrations/HealthSvg'
import { LandscapeSvg } from '@/illustrations/LandscapeSvg'
import { LongTermMealSvg } from '@/illustrations/LongTermMealSvg'
import { LoungeSvg } from '@/illustrations/LoungeSvg'
import { MealCalendarSvg } from '@/illustrations/MealCalendarSvg'
import { MealsSvg } from '@/illustrations/MealsSvg'
import { MoreInfoSvg } from '@/illustrations/MoreInfoSvg'
import { PaperSvg } from '@/illustrations/PaperSvg'
import { ParentInformationSvg } from '@/illustrations/ParentInformationSvg'
import { PaymentCardSvg } from '@/illustrations/PaymentCardSvg'
import { PriceListSvg } from '@/illustrations/PriceListSvg'
import { RegistrationFormSvg } from '@/illustrations/RegistrationFormSvg'
import { RegistrationNoteSvg } from '@/illustrations/RegistrationNoteSvg'
import { ReservedPlaceSvg } from '@/illustrations/ReservedPlaceSvg'
import { SpecificDaysMealSvg } from '@/illustrations/SpecificDaysMealSvg'
import { StopOrderingMealSvg } from '@/illustrations/StopOrderingMealSvg'
import { VectorBg } from '@/illustrations/VectorBg'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { useTheme } from '@/ui/theme/theme'
import { Specimen } from './Specimen'

/**
 * Shorthand entries make the import name the key, and that key serves as React key, testID and
 * caption alike. Renaming an import therefore also changes the id by which a test finds the
 * drawing. Entries are drawn in the order they are listed here.
 */
const drawings = {
  SpecificDaysMealSvg,
  LongTermMealSvg,
  StopOrderingMealSvg,
  MealCalendarSvg,
  FolderSvg,
  LandscapeSvg,
  PaperSvg,
  EventIconSvg,
  BabySvg,
  AuthProfileSvg,
  GeneralSvg,
  HealthSvg,
  MealsSvg,
  AttendanceSvg,
  MoreInfoSvg,
  ParentInformationSvg,
  AuthorizePickupSvg,
  PaymentCardSvg,
  RegistrationFormSvg,
  PriceListSvg,
  LoungeSvg,
  RegistrationNoteSvg,
  ReservedPlaceSvg,
}

export default function DrawingsSection() {
  const theme = useTheme()
  // Zero is falsy, so the button reads "Edit" until the first press; with edits at 2 it reads
  // "Edited 2 times". If the overlay swallowed presses, the label would never change.
  const [edits, setEdits] = useState(0)
  // The testID sits on an inner View around the drawing alone, so whatever looks it up gets the
  // picture without its caption. VectorBg is the last child of the card because later siblings are
  // painted over earlier ones; placed first, it would lie under the text and the button.
  return (
    <>
      <Specimen title="The tenant’s drawings" style={{ gap: 32, alignItems: 'flex-end' }}>
        {Object.entries(drawings).map(([name, Drawing]) => (
          <View key={name} style={{ alignItems: 'center', gap: 8 }}>
            <View testID={name}>
              <Drawing />
            </View>
            <UIText size={12} color="black60">
              {name}
            </UIText>
          </View>
        ))}
      </Specimen>
      <Specimen title="VectorBg" note="Lies over the card’s corners and lets presses through.">
        <View
          style={{
            width: 358,
            gap: 12,
            padding: 20,
            borderRadius: theme.radius.sm,
            backgroundColor: theme.color('white'),
            ...theme.shadow(2),
          }}
        >
          <UIText heading={3} size={16} weight="semiBold" align="center">
            BASIC INFORMATION
          </UIText>
          <UIText>Name: Mara Steiner</UIText>
          <UIText>Mobile Phone: +41 79 555 01 99</UIText>
          <LuButton
            size="sm"
            variant="ghost"
            style={{ alignSelf: 'flex-end', marginRight: 12 }}
            onPress={() => setEdits(edits + 1)}
          >
            {edits ? `Edited ${edits} times` : 'Edit'}
          </LuButton>
          <VectorBg />
        </View>
      </Specimen>
    </>
  )
}
