import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import circleChevronDown from 'lucide/dist/esm/icons/circle-chevron-down.mjs'
import circleDot from 'lucide/dist/esm/icons/circle-dot.mjs'
import clock from 'lucide/dist/esm/icons/clock.mjs'
import squareCheck from 'lucide/dist/esm/icons/square-check.mjs'
import lines from 'lucide/dist/esm/icons/text-align-start.mjs'
import type { EventRsvpQuestion } from '@/core/api/events'
import { RsvpQuestionType } from '@/core/enums/events'

const { SHORT_QUESTION, LONG_QUESTION, RADIO, CHECKBOX, DROPDOWN, DATE, TIME } = RsvpQuestionType

/** The kinds of answers, as the menu offers them. */
export const answerTypes = [
  { name: 'LABEL_SHORT_ANSWER', value: SHORT_QUESTION, icon: lines },
  { name: 'LABEL_LONG_ANSWER', value: LONG_QUESTION, icon: lines },
  { name: 'LABEL_RADIO_BUTTONS', value: RADIO, icon: circleDot },
  { name: 'LABEL_CHECKBOXES', value: CHECKBOX, icon: squareCheck },
  { name: 'LABEL_DROPDOWN', value: DROPDOWN, icon: circleChevronDown },
  { name: 'LABEL_DATE', value: DATE, icon: calendar },
  { name: 'LABEL_TIME', value: TIME, icon: clock },
]

const choices: readonly string[] = [RADIO, CHECKBOX, DROPDOWN]
export const hasOptions = ({ question_type }: EventRsvpQuestion) => choices.includes(question_type)

/** Whether parents are asked it: neither deleted nor switched off with the others. */
export const isAsked = ({ _destroy, isOff }: EventRsvpQuestion) => !_destroy && !isOff

/** The places of questions that parents couldn’t answer: they say nothing, or offer nothing to choose. */
export const unfinishedIn = (questions: EventRsvpQuestion[]) =>
  questions.flatMap((question, i) => {
    const { content, question_options: options = [] } = question
    const isFinished = content && (!hasOptions(question) || (options.length > 0 && options.every(o => o.content)))
    return isAsked(question) && !isFinished ? i : []
  })

export const newQuestion = (): EventRsvpQuestion => ({ content: '', question_type: SHORT_QUESTION })

/** Questions that the school has are only marked, and deleted when the event is saved. */
export const withoutQuestion = (questions: EventRsvpQuestion[], index: number) =>
  questions.flatMap((question, i) => {
    if (i !== index) return question
    return question._id ? { ...question, _destroy: true } : []
  })

/** No question is asked any more. They wait for whoever changes their mind, but for new ones that say nothing yet. */
export const switchedOff = (questions: EventRsvpQuestion[]) =>
  questions.flatMap(question =>
    question._id || question.content || question.question_options?.length ? { ...question, isOff: true } : [],
  )

/** Asks again what was asked before. */
export const switchedOn = (questions: EventRsvpQuestion[]) => questions.map(({ isOff: _, ...question }) => question)
