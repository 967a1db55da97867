import { skipToken } from '@reduxjs/toolkit/query'
import { useEffect, useState } from 'react'
import { useForm, useFormState } from 'react-final-form'
import { useMyChildrenQuery } from '@/core/api/children'
import type { DateTimeSlot } from '@/core/api/extraCare'
import { written } from '@/core/texts/translate'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { fullName } from '@/core/utils/fullName'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { RetryButton } from '@/ui/basics/RetryButton'
import { useToday } from '@/ui/basics/useToday'
import { LuDropdown } from '@/ui/fields/LuDropdown'
import { LuField } from '@/ui/fields/LuField'
import { LuValidationField } from '@/ui/fields/LuValidationField'
import { Person } from '@/ui/people/Person'
import { firstCareDay } from './extraCareRules'
import { type FoundStudent, StudentSearchView } from './StudentSearchView'

// What the forms have in common that ask for extra days and for extra hours.

export type CareValues = {
  /** The `_id` of a parent's child, or the `ref_id` of one that staff have searched for. */
  child_id?: string
  /** Of the forms of staff: the child itself. */
  selectedStudentData?: FoundStudent
  date_time_slots?: DateTimeSlot[]
  /** Of extra days: in CHF, once it is known. */
  total_cost?: number
}

/** What somebody has entered by now. The day of a request that moves stands there from the start, as does a family's first child. */
export const enteredCare =
  (moved?: string) =>
  ({ selectedStudentData, date_time_slots = [] }: CareValues) => [
    selectedStudentData?.ref_id,
    date_time_slots.filter(({ date, flag }) => flag || date !== moved),
  ]

/** For whom the form around it asks. */
export function useCareChild() {
  const { values } = useFormState<CareValues>({ subscription: { values: true } })
  const parentId = useUserAuthority().currentUser?._id
  const { selectedStudentData: student, child_id } = values
  const family = useMyChildrenQuery(student || !parentId ? skipToken : { parentId })
  const own = family.data?.children.find(({ _id }) => _id === child_id)
  return {
    id: child_id || undefined,
    student,
    family,
    ageGroupId: student ? student.age_group_id : own?.age_group_id,
    /** Of its extra care. */
    firstDay: firstCareDay(useToday(), student ? student.start_date : own?.basic_profile.start_date),
    /** Until then nobody can tell what its care costs. */
    isKnown: student !== undefined || own !== undefined,
  }
}

/** Changes with the child, to begin anew what is about one. What is chosen before a family's first child is there, is for it. */
export function useTurn(childId?: string) {
  const [turn, setTurn] = useState({ childId, count: 0 })
  if (childId && childId !== turn.childId) setTurn({ childId, count: turn.childId ? turn.count + 1 : turn.count })
  return turn.count
}

/** The child: staff see whom they have searched for, parents choose one of theirs, and begin with the first. */
export function CareChildField({ isFixed = false }: { isFixed?: boolean }) {
  const form = useForm<CareValues>()
  const { id, student, family } = useCareChild()
  const first = family.data?.children[0]?._id
  useEffect(() => {
    if (!id && first) form.change('child_id', first)
  }, [form, id, first])

  if (student) return <Person name={student.name} photo={student.avatar?.url} />
  if (family.isError && !family.data) return <RetryButton onPress={family.refetch} />
  return (
    <LuField name="child_id" validate={CommonValidators.required}>
      {input => (
        <LuDropdown
          {...input}
          label="LABEL_SELECT_CHILD"
          testID="selectChild"
          disabled={isFixed}
          items={(family.data?.children ?? []).map(({ _id, basic_profile }) => ({
            name: written(fullName(basic_profile)),
            value: _id,
            avatar: basic_profile.avatar?.url,
          }))}
          onChange={chosen =>
            form.batch(() => {
              input.onChange(chosen)
              // Another child has other hours.
              if (chosen !== id) form.change('date_time_slots', [])
            })
          }
        />
      )}
    </LuField>
  )
}

/** Finds the child for whom staff ask. Another one has other hours: what was picked before goes. */
export function CareStudentField() {
  const form = useForm<CareValues>()
  const { values, submitFailed } = useFormState<CareValues>({ subscription: { values: true, submitFailed: true } })
  useRequired('child_id', CommonValidators.required)
  const error = CommonValidators.required(values.child_id)
  return (
    <LuValidationField fieldMeta={{ error, touched: submitFailed }}>
      <StudentSearchView
        value={values.child_id}
        selectedStudentData={values.selectedStudentData}
        onChange={(id, student) =>
          form.batch(() => {
            if (id !== values.child_id) form.change('date_time_slots', [])
            form.change('child_id', id)
            form.change('selectedStudentData', student)
          })
        }
      />
    </LuValidationField>
  )
}

/**
 * Keeps a form from being sent without one of its values, as long as its field is shown. A bound field would begin
 * anew whenever it is drawn anew, as when somebody goes back a step.
 */
function useRequired(name: keyof CareValues, validate: (value: never) => string | undefined) {
  const form = useForm<CareValues>()
  // biome-ignore lint/correctness/useExhaustiveDependencies: a field keeps its rule
  useEffect(
    () => form.registerField(name, () => {}, {}, { getValidator: () => validate as () => string }),
    [form, name],
  )
}

const hasSlot = (slots?: DateTimeSlot[]) => (slots?.length ? undefined : 'ERROR_REQUIRED')

/** What has been picked so far. The form can't be sent without any. */
export function useCareSlots() {
  const form = useForm<CareValues>()
  const { values } = useFormState<CareValues>({ subscription: { values: true } })
  useRequired('date_time_slots', hasSlot)
  return {
    slots: values.date_time_slots ?? [],
    /** Told what there is by then: an answer may be late, and others have come before it. */
    changeSlots: (change: (slots: DateTimeSlot[]) => DateTimeSlot[]) =>
      form.change('date_time_slots', change(form.getState().values.date_time_slots ?? [])),
  }
}
