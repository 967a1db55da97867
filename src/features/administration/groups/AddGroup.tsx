import { useNavigation } from 'expo-router'
import { View } from 'react-native'
import { type Group, useCreateGroupMutation, useUpdateGroupMutation } from '@/core/api/groups'
import { FormValidators } from '@/core/utils/FormValidators'
import { PhoneUtils } from '@/core/utils/PhoneUtils'
import { PageSheet } from '@/shell/pages/StaffPage'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import type { FormWrite } from '@/ui/entries/formSession'
import { EditorForm } from '@/ui/forms/EditorForm'
import { type FormFieldItem, FormUtils } from '@/ui/forms/FormUtils'
import { CardGrid } from '@/ui/layout/CardGrid'
import { useXlMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { GroupNote } from './GroupNote'
import { GroupStaff } from './GroupStaff'
import { GroupStudents } from './GroupStudents'
import { type GroupValues, toBody, toValues } from './groupForm'

const { compose, email, number, phone, required } = FormValidators

const fields: FormFieldItem[] = [
  { formName: 'name', label: 'LABEL_GROUP_NAME', validate: required },
  { formName: 'email', label: 'LABEL_EMAIL', validate: compose(required, email) },
  {
    formName: 'phone',
    label: 'LABEL_PHONE_NUMBER',
    type: 'tel',
    validate: compose(required, phone),
    formatValue: PhoneUtils.formatPhoneNumber,
  },
  { formName: 'capacity', label: 'LABEL_GROUP_CAPACITY', validate: compose(required, number) },
]

const useStyles = themed(theme => ({
  page: { gap: theme.space(3) },
  wide: { flexDirection: 'row', alignItems: 'flex-start' },
  form: { padding: theme.space(6) },
  wideForm: { flex: 1 },
}))

type AddGroupProps = Pick<FormWrite<GroupValues>, 'latest'> & {
  /** All are left out for a new group. */
  groupId?: string
  group?: Group
}

/** How a group can be reached, how many places it has, and who belongs to it. */
export function AddGroup({ groupId, group, latest }: AddGroupProps) {
  const styles = useStyles()
  const isWide = useXlMediaQuery()
  const router = useExtendedRouter()
  const navigation = useNavigation()
  const [createGroup] = useCreateGroupMutation()
  const [updateGroup] = useUpdateGroupMutation()
  const leave = () => router.push('/groups')

  return (
    <View style={[styles.page, isWide && styles.wide]}>
      <GroupNote />
      <PageSheet style={[styles.form, isWide && styles.wideForm]}>
        <EditorForm<GroupValues>
          initialValues={toValues(group)}
          latest={latest}
          keptAs={`group ${groupId ?? ''}`}
          onSave={values => {
            const body = toBody(values, group)
            return groupId ? updateGroup({ groupId, body }) : createGroup({ body })
          }}
          onSaved={() => navigation.isFocused() && leave()}
          onCancel={leave}
          style={{ gap: 24 }}
        >
          <CardGrid columns={{ base: 1, md: 2 }}>{fields.map(FormUtils.renderField)}</CardGrid>
          <GroupStudents />
          <GroupStaff />
        </EditorForm>
      </PageSheet>
    </View>
  )
}
