import { skipToken } from '@reduxjs/toolkit/query'
import tent from 'lucide/dist/esm/icons/tent.mjs'
import { useState } from 'react'
import { View } from 'react-native'
import { useMyChildrenQuery } from '@/core/api/children'
import { written } from '@/core/texts/translate'
import { fullName } from '@/core/utils/fullName'
import { StoreHint } from '@/features/billing-store/parts/StoreHint'
import { PageTitle } from '@/shell/router/PageTitle'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { RetryButton } from '@/ui/basics/RetryButton'
import { UIText } from '@/ui/basics/UIText'
import { LuDropdown } from '@/ui/fields/LuDropdown'
import { themed } from '@/ui/theme/theme'
import { MyCampListing } from './MyCampListing'

const useStyles = themed(theme => ({
  page: { flex: 1, backgroundColor: theme.color('white') },
  head: { gap: theme.space(4), padding: theme.space(4), paddingBottom: theme.space(2) },
  picker: { maxWidth: 480 },
}))

/** The camps for one child of a family, which is chosen first. */
export default function ParentCampScreen() {
  const styles = useStyles()
  const parentId = useUserAuthority().currentUser?._id
  const { data, isError, refetch } = useMyChildrenQuery(parentId ? { parentId } : skipToken)
  const [childId, setChildId] = useState<string>()
  return (
    <View style={styles.page}>
      <PageTitle>LABEL_CAMPS</PageTitle>
      <View style={styles.head}>
        <UIText text="LABEL_CAMPS" heading={1} size={18} weight="semiBold" />
        <StoreHint icon={tent} text="HINT_HELP_JOIN_CAMPS" />
        {isError && !data ? (
          <RetryButton onPress={refetch} />
        ) : (
          <View style={styles.picker}>
            <LuDropdown
              label="LABEL_SELECT_CHILD"
              testID="selectChild"
              items={(data?.children ?? []).map(({ _id, basic_profile }) => ({
                name: written(fullName(basic_profile)),
                value: _id,
                avatar: basic_profile.avatar?.url,
              }))}
              value={childId}
              onChange={setChildId}
            />
          </View>
        )}
      </View>
      {childId && <MyCampListing key={childId} selectedChildId={childId} />}
    </View>
  )
}
