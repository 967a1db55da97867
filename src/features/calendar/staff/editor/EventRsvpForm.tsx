import pen from 'lucide/dist/esm/icons/pencil.mjs'
import plus from 'lucide/dist/esm/icons/plus.mjs'
import trash from 'lucide/dist/esm/icons/trash.mjs'
import x from 'lucide/dist/esm/icons/x.mjs'
import { useState } from 'react'
import { useForm, useFormState } from 'react-final-form'
import { View } from 'react-native'
import type { EventRsvpQuestion } from '@/core/api/events'
import type { RsvpQuestionType } from '@/core/enums/events'
import { translate } from '@/core/texts/translate'
import { FormValidators } from '@/core/utils/FormValidators'
import { LuButton } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { takeFocus } from '@/ui/basics/takeFocus'
import { UIText } from '@/ui/basics/UIText'
import { UISwitch } from '@/ui/choices/UISwitch'
import { LuDropdown } from '@/ui/fields/LuDropdown'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { ListEntry } from '@/ui/forms/ListEntry'
import { themed } from '@/ui/theme/theme'
import type { EventValues } from './eventForm'
import {
  answerTypes,
  hasOptions,
  isAsked,
  newQuestion,
  switchedOff,
  switchedOn,
  unfinishedIn,
  withoutQuestion,
} from './questions'

const { required } = FormValidators

const useStyles = themed(theme => ({
  switch: { flexDirection: 'row', alignItems: 'center', gap: theme.space(4) },
  question: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(4),
    minHeight: 48,
    padding: theme.space(3),
    borderWidth: 1,
    borderColor: theme.color('black12'),
    borderRadius: theme.radius.sm,
  },
  open: {
    gap: theme.space(2),
    paddingVertical: theme.space(6),
    paddingHorizontal: '5%',
    borderWidth: 1,
    borderTopWidth: 2,
    borderColor: theme.color('black12'),
    borderTopColor: theme.color('primary.500'),
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('whiteSmoke'),
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.space(4), marginBottom: theme.space(2) },
  // Its field has a line for an error below.
  option: { flexDirection: 'row', alignItems: 'flex-start', gap: theme.space(4) },
  beside: { minWidth: 12, height: 48, justifyContent: 'center' },
  fields: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.space(4) },
  add: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: theme.space(3), minHeight: 44 },
  circle: {
    padding: theme.space(1),
    borderWidth: 1,
    borderColor: theme.color('primary.500'),
    borderRadius: theme.radius.full,
  },
}))

/** Forgets that somebody has been in a field: what is new in a list isn't faulty at once, whatever stood in its place. */
function useFreshField() {
  const form = useForm<Record<string, unknown>>()
  return (name: string) => form.getFieldState(name) && form.resetFieldState(name)
}

/** What parents are asked when they take part, kept in the `questions` of the form around it. */
export function EventRsvpForm() {
  const styles = useStyles()
  const form = useForm<EventValues>()
  const refresh = useFreshField()
  const { values } = useFormState<EventValues>({ subscription: { values: true } })
  const { questions } = values
  /** The one that is being edited. Those that lack something stay open, too: only then the form asks for it. */
  const [open, setOpen] = useState(() => unfinishedIn(questions))
  /** Where those go on who have deleted a question by keyboard. */
  const [next, setNext] = useState<number>()
  const isOn = questions.some(isAsked)
  const change = (changed: EventRsvpQuestion[]) => form.change('questions', changed)

  function add() {
    refresh(`questions[${questions.length}].content`)
    change([...questions, newQuestion()])
    setOpen([...unfinishedIn(questions), questions.length])
  }

  function toggle() {
    const others = isOn ? switchedOff(questions) : switchedOn(questions)
    if (!isOn && !others.some(isAsked)) return add()
    change(others)
    // The places have changed.
    setOpen(unfinishedIn(others))
  }

  function remove(index: number) {
    const left = withoutQuestion(questions, index)
    change(left)
    const isAfter = (question: EventRsvpQuestion, i: number) => i >= index && isAsked(question)
    setNext(left.some(isAfter) ? left.findIndex(isAfter) : left.findLastIndex(isAsked))
    // Questions that are being edited move up with the others.
    setOpen(open.map(i => (index < i ? i - (questions.length - left.length) : i)))
  }

  return (
    <View style={{ gap: 24 }}>
      <View style={styles.switch}>
        <UISwitch aria-label="HINT_ENABLE_RSVP" value={isOn} onValueChange={toggle} />
        <UIText text="HINT_ENABLE_RSVP" weight="semiBold" style={{ flex: 1 }} />
      </View>
      {questions.map((question, i) => {
        if (!isAsked(question)) return null
        const key = question._id ?? i
        return open.includes(i) ? (
          <OpenQuestion key={key} question={question} index={i} onRemove={() => remove(i)} />
        ) : (
          <View key={key} style={styles.question}>
            <UIText weight="semiBold" style={{ flex: 1 }}>
              {question.content}
            </UIText>
            <LuTouchableOpacity
              ref={i === next ? takeFocus : undefined}
              aria-label={`${translate('BTN_EDIT')} Question ${i + 1}`}
              onPress={() => setOpen([...unfinishedIn(questions), i])}
            >
              <LuIcon name={pen} color="primary.500" />
            </LuTouchableOpacity>
            <RemoveQuestion index={i} onPress={() => remove(i)} />
          </View>
        )
      })}
      {isOn && (
        <LuTouchableOpacity onPress={add} style={styles.add}>
          <View style={styles.circle}>
            <LuIcon name={plus} size={18} color="primary.500" />
          </View>
          <UIText text="BTN_ADD_QUESTION" size={16} weight="semiBold" color="primary.700" />
        </LuTouchableOpacity>
      )}
    </View>
  )
}

const RemoveQuestion = ({ index, onPress }: { index: number; onPress: () => void }) => (
  <LuTouchableOpacity aria-label={`${translate('BTN_DELETE')} Question ${index + 1}`} onPress={onPress}>
    <LuIcon name={trash} color="error.500" />
  </LuTouchableOpacity>
)

type OpenQuestionProps = { question: EventRsvpQuestion; index: number; onRemove: () => void }

function OpenQuestion({ question, index, onRemove }: OpenQuestionProps) {
  const styles = useStyles()
  const name = `questions[${index}]`
  const heading = `Question ${index + 1}`
  return (
    <View role="group" aria-label={heading} style={styles.open}>
      <View style={styles.row}>
        <UIText text={heading} weight="semiBold" style={{ flex: 1 }} />
        <RemoveQuestion index={index} onPress={onRemove} />
      </View>
      <View style={styles.fields}>
        <LuField name={`${name}.content`} validate={required} style={{ flexGrow: 57, flexBasis: 240 }}>
          {input => (
            <ListEntry>
              <LuInput {...input} label="LABEL_QUESTION" testID="QuestionField" autofocus />
            </ListEntry>
          )}
        </LuField>
        <LuField<RsvpQuestionType>
          name={`${name}.question_type`}
          validate={required}
          style={{ flexGrow: 40, flexBasis: 170 }}
        >
          {input => <LuDropdown {...input} label="LABEL_ANSWER" testID="QuestionTypeDropdown" items={answerTypes} />}
        </LuField>
      </View>
      {hasOptions(question) && (
        <DropdownQuestion name={`${name}.question_options`} options={question.question_options} />
      )}
    </View>
  )
}

type DropdownQuestionProps = { name: string; options?: EventRsvpQuestion['question_options'] }

/** What can be chosen as the answer to a question. */
function DropdownQuestion({ name, options = [] }: DropdownQuestionProps) {
  const styles = useStyles()
  const form = useForm<Record<string, unknown>>()
  const refresh = useFreshField()
  const [added, setAdded] = useState<number>()
  const [next, setNext] = useState<number>()
  // A choice without any is never asked: the first one has to be filled in.
  const shown = options.length > 0 ? options : [{ content: '' }]

  function add() {
    setNext(undefined)
    setAdded(options.length)
    refresh(`${name}[${options.length}].content`)
    form.change(name, [...options, { content: '' }])
  }

  return (
    <>
      {shown.map((_, i) => {
        const label = `${translate('LABEL_OPTION')} ${i + 1}`
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: the place is all that tells them apart.
          <View key={i} style={styles.option}>
            <View style={styles.beside}>
              <UIText weight="semiBold">{i + 1}</UIText>
            </View>
            <LuField name={`${name}[${i}].content`} validate={required} style={{ flex: 1 }}>
              {input => (
                <ListEntry onReturn={() => options.every(({ content }) => content) && add()}>
                  <LuInput {...input} label={label} autofocus={i === added} />
                </ListEntry>
              )}
            </LuField>
            <LuTouchableOpacity
              aria-label={`${translate('LABEL_REMOVE')} ${label}`}
              ref={i === next ? takeFocus : undefined}
              style={styles.beside}
              onPress={() => {
                setNext(Math.min(i, options.length - 2))
                form.change(
                  name,
                  options.filter((_, other) => other !== i),
                )
              }}
            >
              <LuIcon name={x} color="black60" />
            </LuTouchableOpacity>
          </View>
        )
      })}
      <LuButton variant="outline" LeftIconName={plus} onPress={add}>
        BTN_ADD_OPTION
      </LuButton>
    </>
  )
}
