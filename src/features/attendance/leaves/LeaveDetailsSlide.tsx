import { skipToken } from '@reduxjs/toolkit/query'
import { View } from 'react-native'
import picture from '@/assets/images/leave.svg'
import { useLeaveQuery } from '@/core/api/leaves'
import { readOnReturn } from '@/core/api/lists'
import { MissingAnswers, recordOf } from '@/shell/pages/MissingAnswers'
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
  const read = useLeaveQuery(leaveId ?? skipToken, readOnReturn)
  const answer = recordOf(read)
  return (
    <LuSlider isOpen={isOpen} onClose={onClose} style={{ width: 702 }}>
      <OverlayHeader
        title="LABEL_LEAVE_DETAILS"
        start={<UIImage source={picture} width={32} height={32} />}
        onClose={onClose}
      />
      {answer ? (
        <OverlayBody contentContainerStyle={{ padding: 24 }}>
          <LeaveDetailContent leave={answer.leave} />
        </OverlayBody>
      ) : (
        <View style={{ flex: 1 }}>
          <MissingAnswers reads={[read]} />
        </View>
      )}
    </LuSlider>
  )
}
