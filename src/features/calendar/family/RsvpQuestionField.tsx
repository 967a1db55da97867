import { type ReactNode, useEffect } from 'react'
import { useForm } from 'react-final-form'
import { View } from 'react-native'
import type { EventRsvpQuestion } from '@/core/api/events'
import { RsvpQuestionType } from '@/core/enums/events'
import { written } from '@/core/texts/translate'
import { FormValidators } from '@/core/utils/FormValidators'
import { UIText } from '@/ui/basics/UIText'
import { LuCheckbox } from '@/ui/choices/LuCheckbox'
import { LuGroupRadio } from '@/ui/choices/LuGroupRadio'
import { LuDatePicker } from '@/ui/dates/LuDatePicker'
import { LuTimePicker } from '@/ui/dates/LuTimePicker'
import { LuDropdown } from '@/ui/fields/LuDropdown'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { LuTextArea } from '@/ui/fields/LuTextArea'
import { type RsvpValue, stillOffered } from './ownPart'

type RsvpQuestionFieldProps = {
  question: EventRsvpQuestion & { _id: string }
  /** Shows the answer without letting it be changed. */
  disable: boolean
}

type Input = Parameters<Parameters<typeof LuField<string>>[0]['children']>[0]

/** One question of an event, with the control that its kind asks for. Every question wants an answer. */
export function RsvpQuestionField({ question, disable }: RsvpQuestionFieldProps) {
  const { _id, content, question_type } = question
  const form = useForm()
  useEffect(() => {
    const answer: RsvpValue | undefined = form.getState().values.questions?.[_id]
    if (answer && !disable) form.change(`questions.${_id}`, stillOffered(question, answer))
  }, [form, question, _id, disable])

  return (
    <View role="group" aria-label={content} style={{ gap: 12 }}>
      <UIText weight="semiBold">{content}</UIText>
      {question_type === RsvpQuestionType.CHECKBOX ? (
        <RsvpCheckboxField question={question} disable={disable} />
      ) : (
        <LuField name={`questions.${_id}.content`} validate={FormValidators.required}>
          {input => drawControl(question, input, disable)}
        </LuField>
      )}
    </View>
  )
}

function drawControl(
  { content, question_type, question_options = [] }: EventRsvpQuestion,
  input: Input,
  disabled: boolean,
): ReactNode {
  // The question stands above, and may be too long for the field.
  const answer = { ...input, label: 'LABEL_ANSWER', 'aria-label': content }
  switch (question_type) {
    case RsvpQuestionType.LONG_QUESTION:
      return <LuTextArea {...input} aria-label={content} testID="longAnswerField" disable={disabled} />
    case RsvpQuestionType.RADIO:
      return (
        <LuGroupRadio
          {...input}
          aria-label={content}
          options={question_options.map(option => ({ label: written(option.content), value: option.content }))}
          disable={disabled}
        />
      )
    case RsvpQuestionType.DROPDOWN:
      return (
        <LuDropdown
          {...answer}
          testID={content}
          items={question_options.map(option => ({ name: written(option.content), value: option.content }))}
          disabled={disabled}
        />
      )
    case RsvpQuestionType.DATE:
      return <LuDatePicker {...answer} testID={content} allowPast disabled={disabled} />
    case RsvpQuestionType.TIME:
      return <LuTimePicker {...answer} disabled={disabled} />
    default:
      return <LuInput {...answer} disabled={disabled} />
  }
}

const oneOrMore = FormValidators.minLength(1)

function RsvpCheckboxField({ question: { _id, question_options = [] }, disable }: RsvpQuestionFieldProps) {
  return (
    <LuField<string[] | ''> name={`questions.${_id}.selected_options`} validate={oneOrMore}>
      {({ value, onChange, onBlur }) => (
        <View style={{ gap: 16, paddingVertical: 4 }}>
          {question_options.map(({ content }) => (
            <LuCheckbox
              key={content}
              value={content}
              testID={content}
              isChecked={value.includes(content)}
              isDisabled={disable}
              onChange={isChecked => {
                const others = [...value].filter(other => other !== content)
                onChange(isChecked ? [...others, content] : others)
                onBlur()
              }}
            >
              {written(content)}
            </LuCheckbox>
          ))}
        </View>
      )}
    </LuField>
  )
}
