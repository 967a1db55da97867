import book from 'lucide/dist/esm/icons/book-open.mjs'
import { useState } from 'react'
import { useFormState } from 'react-final-form'
import { View } from 'react-native'
import { type EventRsvpQuestion, eventsApi, useRsvpAnswersMutation } from '@/core/api/events'
import { isDone, type WriteOutcome } from '@/core/api/isRefused'
import { LuEmptyStateView } from '@/ui/basics/LuEmptyStateView'
import { UIText } from '@/ui/basics/UIText'
import { EditorForm } from '@/ui/forms/EditorForm'
import { useUnchanged } from '@/ui/forms/useUnchanged'
import { IconSection } from '@/ui/layout/IconSection'
import { answersTo, canBeAnswered, type RsvpValues } from './ownPart'
import { RsvpQuestionField } from './RsvpQuestionField'

export type Questions = (EventRsvpQuestion & { _id: string })[]

type TakingPartProps = {
  /** Its `ref_id`. */
  eventId: string
  questions: Questions
  /** Tells whether the event is still as it stands on the page. */
  isSeen: () => Promise<boolean>
  /** Books, or asks for the payment and hands out nothing. */
  accept: () => PromiseLike<WriteOutcome> | undefined
  refetch: () => Promise<unknown>
  onCancel: () => void
}

/** The school's questions about an event, and the button with which somebody who has answered them takes part. */
export function TakingPart({ eventId, questions, isSeen, accept, refetch, onCancel }: TakingPartProps) {
  const [sendAnswers] = useRsvpAnswersMutation()
  /** The questions whose answers the school has. Others may be added while somebody pays. */
  const [answered, setAnswered] = useState<string[]>([])
  const isAsked = useUnchanged(
    eventsApi.endpoints.eventRsvpQuestions,
    'EventRsvpQuestion',
    answer => answer.questions.filter(canBeAnswered),
    'The school has changed its questions. Please look at them once more.',
  )
  const isAnswered = ({ _id }: Questions[number]) => answered.includes(_id)

  async function takePart(values: RsvpValues) {
    if (!(await isSeen())) return undefined
    if (!questions.every(isAnswered)) {
      if (!(await isAsked({ eventId }, questions))) return undefined
      const outcome = await sendAnswers({ body: { event_id: eventId, answers: answersTo(questions, values) } })
      if (!isDone(outcome)) return outcome
      setAnswered(questions.map(({ _id }) => _id))
    }
    return accept()
  }

  return (
    <EditorForm<RsvpValues>
      submitText="BTN_PARTICIPATE"
      testID="requestEventBtn"
      waitsForValid
      keptAs={`answers for ${eventId}`}
      onSave={takePart}
      refetch={refetch}
      onCancel={onCancel}
    >
      <IconSection icon={book} title="LABEL_EXTRA_INFORMATION">
        <LuEmptyStateView isEmpty={questions.length === 0} noFlex>
          <View style={{ gap: 16 }}>
            {questions.map(question => (
              <RsvpQuestionField key={question._id} question={question} disable={isAnswered(question)} />
            ))}
            <OpenQuestions questions={questions} />
          </View>
        </LuEmptyStateView>
      </IconSection>
    </EditorForm>
  )
}

/** Says why nobody can take part yet. */
function OpenQuestions({ questions }: { questions: Questions }) {
  const { errors } = useFormState<RsvpValues>({ subscription: { errors: true } })
  const missing = questions.filter(({ _id }) => errors?.questions?.[_id])
  if (missing.length === 0) return null
  return (
    <UIText size={12} color="black60">
      {missing.length === 1
        ? `Please answer this one, too: ${missing[0]!.content}`
        : `Please answer all questions: ${missing.length} are still open.`}
    </UIText>
  )
}
