/*
 * Opens a panel on one camp, with its details in the first tab and the registered students in a
 * second one for those who may see them. The camp from the list is shown at once and gives way to
 * the answer of the panel's own query. Editing and deleting are handed back to whoever opened the
 * panel, and their buttons appear only with the matching permission.
 */
import pen from 'lucide/dist/esm/icons/square-pen.mjs'
import tent from 'lucide/dist/esm/icons/tent.mjs'
import trash from 'lucide/dist/esm/icons/trash.mjs'
import { type Camp, useCampQuery } from '@/core/api/camps'
import { readOnReturn } from '@/core/api/lists'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { PageScroll } from '@/ui/basics/PageScroll'
import { LuTabs } from '@/ui/layout/LuTabs'
import { LuSidePanel } from '@/ui/overlays/LuSidePanel'
import { HeaderMark } from '@/ui/overlays/OverlayHeader'
import { CampDetails } from './CampDetails'
import { RegisteredStudentsListing } from './RegisteredStudentsListing'

/**
 * The handlers take no camp, so the opener has to remember which one it passed in.
 */
type CampDetailsSlideProps = {
  camp: Camp
  handleClose: () => void
  handleEditCamp: () => void
  handleDeleteCamp: () => void
}

/** One camp for the office, with those who take part. */
export function CampDetailsSlide({
  camp: opened,
  handleClose,
  handleEditCamp,
  handleDeleteCamp,
}: CampDetailsSlideProps) {
  const { currentUserHasPermission: may } = useUserAuthority()
  // Seats come and go while the panel is open.
  const { currentData } = useCampQuery({ campId: opened.ref_id }, readOnReturn)
  // `opened` fills in until the query has an answer, and stays if there is none. Title marks and
  // both tabs use this `camp`, so they change together.
  const camp = currentData?.camp ?? opened
  return (
    <LuSidePanel
      isOpen
      onClose={handleClose}
      title="LABEL_CAMPS_DETAIL"
      icon={tent}
      actionButtons={
        <>
          {may(['store.camp.update']) && (
            <HeaderMark
              icon={pen}
              color="black54"
              label={`Edit ${camp.name}`}
              testID="CampDetailsEdit"
              onPress={handleEditCamp}
            />
          )}
          {may(['store.camp.delete']) && (
            <HeaderMark
              icon={trash}
              color="black54"
              label={`Delete ${camp.name}`}
              testID="removeCamp"
              onPress={handleDeleteCamp}
            />
          )}
        </>
      }
    >
      <LuTabs
        tabs={[
          { key: 'first', title: 'BTN_DETAILS', component: ScrolledDetails, props: { camp } },
          ...ArrayUtils.returnIf(may(['store.camp.view_participants']), {
            key: 'second',
            title: 'BTN_REGISTERED_STUDENTS',
            component: RegisteredStudentsListing,
            props: { camp },
          }),
        ]}
      />
    </LuSidePanel>
  )
}

/**
 * Declared outside the slide on purpose of identity: a component made during a render would be a
 * new type each time, and React would mount the tab afresh. No `childId` is passed, so the details
 * ask for no child's place.
 */
const ScrolledDetails = ({ camp }: { camp: Camp }) => (
  <PageScroll>
    <CampDetails camp={camp} />
  </PageScroll>
)
