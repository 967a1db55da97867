import type { ComponentProps } from 'react'
import type { Student } from '@/core/api/children'
import { ProfileHeader } from '@/shell/pages/ProfileHeader'
import { UIText } from '@/ui/basics/UIText'
import { RoomGroup } from '@/ui/people/RoomGroup'
import { stageAndAge } from './childTexts'

type ChildHeaderProps = Pick<ComponentProps<typeof ProfileHeader>, 'changePhoto' | 'action'> & { child: Student }

/** The head of a child's pages, for its family and for the staff. */
export const ChildHeader = ({ child: { basic_profile: profile, rooms }, ...header }: ChildHeaderProps) => (
  <ProfileHeader {...header} profile={profile}>
    <UIText size={12} color="black60">
      {stageAndAge(profile)}
    </UIText>
    <RoomGroup rooms={rooms} />
  </ProfileHeader>
)
