import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { useUpdateStudentStateMutation } from '@/core/api/children'
import { useManifestQuery } from '@/core/api/tenant'
import { StudentStatus } from '@/core/enums/students'
import { translate } from '@/core/texts/translate'
import { StringUtils } from '@/core/utils/StringUtils'
import { UIText } from '@/ui/basics/UIText'
import { LuModal } from '@/ui/overlays/LuModal'
import { StudentCard } from '@/ui/people/StudentCard'

const texts = {
  [StudentStatus.ACTIVE]: {
    heading: 'Activate Student',
    button: 'LABEL_ACTIVATE',
    hint: 'You are trying to activate the following student:',
  },
  [StudentStatus.ARCHIVE]: {
    heading: 'Archive Student',
    button: 'LABEL_ARCHIVE',
    hint: 'You are trying to archive the following student:',
  },
  [StudentStatus.TERMINATE]: {
    heading: 'LABEL_TERMINATE_STUDENT',
    button: 'BTN_TERMINATE',
    hint: 'HINT_TRYING_TERMINATE_STUDENT',
  },
}

type StudentRemovalModalProps = {
  isOpen: boolean
  onClose: () => void
  /** What the child is to become. */
  studentStatus: StudentStatus
  /** Absent while it loads; nothing can be confirmed until then. */
  student?: ComponentProps<typeof StudentCard>['student'] & { id: string }
}

/** Asks before a child leaves the school's lists, or comes back to them. */
export function StudentRemovalModal({ isOpen, onClose, studentStatus, student }: StudentRemovalModalProps) {
  const { data: manifest } = useManifestQuery()
  const [updateStudentState] = useUpdateStudentStateMutation()
  const { heading, button, hint } = texts[studentStatus]
  const manifestName = StringUtils.capitalizeFirstLetter(manifest?.name ?? '')

  return (
    <LuModal
      isOpen={isOpen}
      onClose={onClose}
      headingText={heading}
      primaryBtnText={button}
      btnBgColor="error.500"
      secondaryBtnText="BTN_CANCEL"
      submitDisabled={!student}
      onSubmit={() => updateStudentState({ body: { children: { children_ids: [student!.id], state: studentStatus } } })}
    >
      <View style={{ gap: 12 }}>
        <UIText weight="semiBold">{translate(hint, { manifestName })}</UIText>
        {student && <StudentCard student={student} />}
      </View>
    </LuModal>
  )
}
