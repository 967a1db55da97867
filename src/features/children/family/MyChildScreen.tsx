import { skipToken } from '@reduxjs/toolkit/query'
import { ScrollView } from 'react-native'
import { useMyChildrenQuery } from '@/core/api/children'
import { readOnReturn } from '@/core/api/lists'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { PageTitle } from '@/shell/router/PageTitle'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { Loader } from '@/ui/basics/Loader'
import { LuEmptyStateView } from '@/ui/basics/LuEmptyStateView'
import { CardGrid } from '@/ui/layout/CardGrid'
import { HeaderBanner } from '@/ui/layout/HeaderBanner'
import { ChildCard } from './ChildCard'

/** What a family sees first: its children. */
export default function MyChildScreen() {
  return (
    <ScrollView contentContainerStyle={{ flexGrow: 1 }}>
      <PageTitle>LABEL_MY_CHILD</PageTitle>
      <HeaderBanner title="LABEL_MY_CHILD" description="HINT_MY_CHILD" />
      <ChildList />
    </ScrollView>
  )
}

function ChildList() {
  const parentId = useUserAuthority().currentUser?._id
  const { currentData, isError, refetch } = useMyChildrenQuery(parentId ? { parentId } : skipToken, readOnReturn)

  if (!parentId || !currentData) return isError ? <ErrorPanel retry={refetch} /> : <Loader />

  return (
    <LuEmptyStateView isEmpty={currentData.children.length === 0} style={{ backgroundColor: 'transparent' }}>
      <CardGrid role="list" columns={{ base: 1, md: 2, xl: 3 }} style={{ padding: 16 }}>
        {currentData.children.map(child => (
          <ChildCard key={child._id} child={child} parentId={parentId} />
        ))}
      </CardGrid>
    </LuEmptyStateView>
  )
}
