import { View } from 'react-native'
import { latestOf } from '@/core/api/latestOf'
import {
  type Leave,
  type LeaveBody,
  type useCreateLeaveMutation,
  type useEditLeaveMutation,
  useLeaveQuery,
} from '@/core/api/leaves'
import type { LeaveTypes } from '@/core/enums/attendance'
import { translate } from '@/core/texts/translate'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { leaveTypeItems } from '@/features/attendance/parts/LeaveType'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { Loader } from '@/ui/basics/Loader'
import { UIText } from '@/ui/basics/UIText'
import { LuDropdown } from '@/ui/fields/LuDropdown'
import { LuField } from '@/ui/fields/LuField'
import { LuTextArea } from '@/ui/fields/LuTextArea'
import { LuModal } from '@/ui/overlays/LuModal'
import { useShownFailure } from '@/ui/overlays/useShownFailure'
import { themed } from '@/ui/theme/theme'
import { LeaveAttachments } from './LeaveAttachments'
import { LeaveDates } from './LeaveDates'
import { toLeaveBody, toLeaveForm } from './leaveRules'

type LeaveNotifyModalProps = {
  isOpen: boolean
  /** Takes the leave when it has been saved, and nothing when it was given up. */
  onClose: (saved?: LeaveBody['leave']) => void
  /** Not needed by those who only edit. */
  onCreateLeave?: ReturnType<typeof useCreateLeaveMutation>[0]
  onEditLeave: ReturnType<typeof useEditLeaveMutation>[0]
  childId: string
  /** That of a new leave. */
  leaveType?: LeaveTypes
  editMode?: boolean
  /** The `ref_id` of the leave to edit. */
  leaveId?: string
}

/** How long a refusal stands in the dialog, in milliseconds; the notice beside it stays for longer. */
const failureTime = 3000

const { required } = CommonValidators

const useStyles = themed(theme => ({
  form: { flexGrow: 1, gap: theme.space(3) },
  section: { gap: theme.space(2) },
}))

/** Tells the school that a child will stay at home, or changes what it was told. */
export function LeaveNotifyModal({
  isOpen,
  onClose,
  onCreateLeave,
  onEditLeave,
  childId,
  leaveType,
  editMode = false,
  leaveId = '',
}: LeaveNotifyModalProps) {
  const styles = useStyles()
  const { currentData, isError, refetch } = useLeaveQuery(leaveId, {
    skip: !isOpen || !editMode,
    refetchOnMountOrArgChange: true,
  })
  const { failure, watch } = useShownFailure(failureTime)
  const loaded = currentData && toLeaveForm(currentData.leave)
  const isReady = !editMode || loaded !== undefined

  function send(values: Partial<Leave>) {
    const body = toLeaveBody(values, childId)
    return watch(editMode ? onEditLeave({ leaveId, body }) : onCreateLeave!({ body }))
  }

  return (
    <LuModal<Partial<Leave>>
      isOpen={isOpen}
      onClose={onClose}
      headingText="LABEL_LEAVE_NOTIFY"
      showCloseButton
      primaryBtnText="BTN_CONFIRM"
      secondaryBtnText="BTN_CANCEL"
      submitDisabled={!isReady}
      initialValues={editMode ? loaded : { type: leaveType }}
      keptAs={`leave ${leaveId || leaveType} of ${childId}`}
      latest={editMode ? () => latestOf(refetch(), ({ leave }) => toLeaveForm(leave)) : undefined}
      onSubmit={send}
      notice={failure}
      onSaved={values => onClose(toLeaveBody(values, childId).leave)}
    >
      {isReady ? (
        <View style={styles.form}>
          <UIText text="HINT_CHOOSE_LEAVE_TYPE" weight="semiBold" />
          <LuField<LeaveTypes> name="type" validate={required}>
            {input => (
              <LuDropdown {...input} items={leaveTypeItems} label="LABEL_LEAVE_TYPE" testID="leaveTypeDropdown" />
            )}
          </LuField>
          <LeaveDates childId={childId} />
          <View style={styles.section}>
            <UIText text="LABEL_NOTE_OPTIONAL" weight="semiBold" />
            <LuField name="reason">
              {input => <LuTextArea {...input} aria-label={translate('LABEL_NOTE_OPTIONAL')} testID="reason" />}
            </LuField>
          </View>
          <View style={styles.section}>
            <UIText text="LABEL_ATTACHMENT" weight="semiBold" />
            <UIText text="HINT_ATTACHED_LEAVE_TYPE_DOCUMENT" size={12} color="black60" />
            <LeaveAttachments />
          </View>
        </View>
      ) : isError ? (
        <ErrorPanel retry={refetch} />
      ) : (
        <Loader />
      )}
    </LuModal>
  )
}
