import type { Student } from '@/core/api/children'
import type { Event, EventBody, EventType } from '@/core/api/events'
import { TimedEvents } from '@/core/enums/events'
import { StudentStage } from '@/core/enums/students'
import { CharUtils } from '@/core/utils/CharUtils'

type Stage = StudentStage | undefined

const forSchoolChildren: (string | undefined)[] = [TimedEvents.WATCH_ME_WORK, TimedEvents.BE_OUR_GUEST]
const schoolStages: Stage[] = [StudentStage.PRIMARY, StudentStage.ELEMENTARY]
const youngStages: Stage[] = [StudentStage.NIDO, StudentStage.TODDLER]

const stageOf = ({ basic_profile }: Pick<Student, 'basic_profile'>): Stage => basic_profile.stage

/** The types for which a family can ask. Until its children are known it has none at school. */
export function typesToRequest(types: readonly EventType[], children: readonly Pick<Student, 'basic_profile'>[] = []) {
  const hasSchoolChild = children.some(child => schoolStages.includes(stageOf(child)))
  return types.filter(
    ({ general_event, reference_name }) =>
      !general_event && (hasSchoolChild || !forSchoolChildren.includes(reference_name)),
  )
}

/** The children for whom an event of a type can be asked. */
export const childrenToChoose = <Child extends Pick<Student, 'basic_profile'>>(
  children: readonly Child[],
  referenceName?: string,
) => children.filter(child => !forSchoolChildren.includes(referenceName) || !youngStages.includes(stageOf(child)))

/** What the form for a request is told of the chosen type. */
export type RequestParams = {
  eventTypeId?: string
  eventTypeTitle?: string
  eventTypeDescrip?: string
  startTime?: string
  endTime?: string
  referenceName?: string
  /** A day to start with. */
  date?: string
}

/** The address of the form for a request of that type. */
export function requestAt({ _id, name, description, start_time, end_time, reference_name }: EventType) {
  const params: RequestParams = {
    eventTypeId: _id,
    eventTypeTitle: name,
    eventTypeDescrip: description && CharUtils.encodeCloseParenthesis(description),
    startTime: start_time,
    endTime: end_time,
    referenceName: reference_name,
  }
  const given = Object.entries(params).filter(([, value]) => value)
  return `/my-calendar/participate/new?${new URLSearchParams(given)}`
}

export type RequestForm = {
  id: string
  name: string
  description: string
  start_date: string
  start_time: string
  end_time: string
  selectedChild: string
}

export const startRequest = (type: RequestParams, isPrefilled: boolean): Partial<RequestForm> => ({
  id: type.eventTypeId,
  name: type.eventTypeTitle,
  description: isPrefilled ? CharUtils.decodeCloseParenthesis(type.eventTypeDescrip ?? '') : undefined,
  start_date: type.date,
  start_time: type.startTime,
  end_time: type.endTime,
})

export const toRequestForm = (event: Event): Partial<RequestForm> => ({
  id: event.ref_id,
  name: event.name,
  description: event.description,
  start_date: event.start_date,
  start_time: event.start_time,
  end_time: event.end_time,
  selectedChild: event.requester_profile?.child_profile?._id,
})

/** A request is for a single day. */
export const toRequestBody = ({ selectedChild, ...wish }: RequestForm, eventTypeId?: string): EventBody => ({
  event: {
    ...wish,
    end_date: wish.start_date,
    state: 'requested',
    event_type_id: eventTypeId,
    children_ids: [selectedChild],
  },
})
