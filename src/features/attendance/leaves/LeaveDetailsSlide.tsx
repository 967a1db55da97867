import { skipToken } from '@reduxjs/toolkit/query'
import { View } from 'react-native'
import picture from '@/assets/images/leave.svg'
import { useLeaveQuery } from '@/core/api/leaves'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { Loader } from '@/ui/basics/Loader'
import { UIImage } from '@/ui/basics/UIImage'
import { LuSlider } from '@/ui/overlays/LuSlider'
import { OverlayBody } from '@/ui/overlays/OverlayBody'
import { OverlayHeader } from '@/ui/overlays/OverlayHeader'
import { LeaveDetailContent } from './LeaveDetailContent'

type LeaveDetailsSlideProps = {
  /** The leave's `ref_id`. */
  leaveId?: string
  isOpen: boolean
  onClose: () => void
}

/** One leave in full, beside the list. */
export function LeaveDetailsSlide({ leaveId, isOpen, onClose }: LeaveDetailsSlideProps) {
  const { currentData, isError, refetch } = useLeaveQuery(leaveId ?? skipToken)
  return (
    <LuSlider isOpen={isOpen} onClose={onClose} style={{ width: 702 }}>
      <OverlayHeader
        title="LABEL_LEAVE_DETAILS"
        start={<UIImage source={picture} width={32} height={32} />}
        onClose={onClose}
      />
      {currentData ? (
        <OverlayBody contentContainerStyle={{ padding: 24 }}>
          <LeaveDetailContent leave={currentData.leave} />
        </OverlayBody>
      ) : (
        <View style={{ flex: 1 }}>{isError ? <ErrorPanel retry={refetch} /> : <Loader />}</View>
      )}
    </LuSlider>
  )
}
