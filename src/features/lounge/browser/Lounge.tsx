import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { LoungeMode } from '@/core/api/lounge'
import { useLoungeAddresses } from '@/features/lounge/parts/useLoungeAddresses'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { EmptyState } from '@/ui/basics/EmptyState'
import { Loader } from '@/ui/basics/Loader'
import { themed } from '@/ui/theme/theme'
import { FolderContent } from './FolderContent'
import { useOpenFolder } from './useOpenFolder'
import { WayTo } from './WayTo'

const useStyles = themed(theme => ({
  page: { gap: theme.space(4), padding: theme.space(4) },
  ways: { flexDirection: 'row', flexWrap: 'wrap', columnGap: theme.space(4) },
}))

/** The folder on show, with the ways to others. */
export function Lounge({ mode }: { mode: Exclude<LoungeMode, 'private_share'> }) {
  const styles = useStyles()
  const { home, folderAddress, tabAddress } = useLoungeAddresses()
  const open = useOpenFolder(mode)
  const { folderId, groupFid, root, roots, groups, ancestors = [], reads } = open
  // Without any of these, nothing can be said of what lies in the folder.
  const missing = [reads.roots, reads.groups, reads.folder].find(({ currentData, isError }) => isError && !currentData)
  const isSomewhere = folderId !== undefined || mode !== 'private'

  return (
    <View style={styles.page}>
      {mode === 'shares' && <WayTo name="Back to Lounge" href={home} />}
      {roots && (
        <Ways label="Lounge">
          {roots.map(tab => (
            <WayTo
              key={tab.ref_id}
              name={tab.name}
              href={tabAddress(tab)}
              isActive={tab === root}
              isHere={tab === root && [tab.ref_id, groupFid].includes(folderId)}
            />
          ))}
        </Ways>
      )}
      {groups && (
        <Ways label="Rooms">
          {groups.map(({ ref_id, name }) => (
            <WayTo
              key={ref_id}
              name={name}
              href={folderAddress(ref_id, { groupFid: ref_id })}
              isActive={ref_id === groupFid}
              isHere={ref_id === folderId}
            />
          ))}
        </Ways>
      )}
      {ancestors.length > 1 && (
        <Ways label="Folders">
          {ancestors.map(({ _id, name }) => (
            <WayTo key={_id} name={name} href={folderAddress(_id)} isHere={_id === folderId} />
          ))}
        </Ways>
      )}
      {missing ? (
        <ErrorPanel retry={missing.refetch} />
      ) : isSomewhere ? (
        <FolderContent mode={mode} open={open} />
      ) : groups?.length === 0 ? (
        // Of a family whose children have no room yet.
        <EmptyState msg="LABEL_NO_FILES_FOUND" noFlex />
      ) : (
        <Loader />
      )}
    </View>
  )
}

function Ways({ label, children }: { label: string; children: ReactNode }) {
  const styles = useStyles()
  return (
    <View role="navigation" aria-label={label} style={styles.ways}>
      {children}
    </View>
  )
}
