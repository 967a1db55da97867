import { Slot } from 'expo-router'
import { SlideIn } from '@/ui/layout/SlideIn'

/** The page of an area of the staff, which comes in from the side. */
export const SlidingSlot = () => (
  <SlideIn>
    <Slot />
  </SlideIn>
)
