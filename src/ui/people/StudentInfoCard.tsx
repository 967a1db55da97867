import { View } from 'react-native'
import type { StudentStage } from '@/core/enums/students'
import { nameValue } from '@/core/texts/nameValue'
import { type DateInput, DateUtils } from '@/core/utils/DateUtils'
import { StringUtils } from '@/core/utils/StringUtils'
import { UIText } from '@/ui/basics/UIText'
import { TruncatedMiddleText } from '@/ui/menus/TruncatedMiddleText'
import { useTheme } from '@/ui/theme/theme'
import { LuAvatar } from './LuAvatar'

type StudentInfoCardProps = {
  name: string
  stage?: StudentStage
  dob?: DateInput
  avatarUrl?: string | null
  /** Takes the place of stage and age. */
  phone?: string
}

/** A child in a list of the staff. */
export function StudentInfoCard({ name, stage, dob, avatarUrl, phone }: StudentInfoCardProps) {
  const theme = useTheme()
  const about = [nameValue(stage), dob && `(${DateUtils.formatToAge(dob)})`]
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: theme.space(2) }}>
      <LuAvatar size="xs" source={avatarUrl} aria-label="user img">
        {StringUtils.initial(name)}
      </LuAvatar>
      <View style={{ flexShrink: 1 }}>
        <TruncatedMiddleText text={name} maxLength={20} />
        <UIText size={12} color="black60">
          {phone || about.filter(Boolean).join(' ')}
        </UIText>
      </View>
    </View>
  )
}
