import { type AttendanceTypes, type LeaveTypes, TimePeriods } from '../enums/attendance'
import type { MealSubscriptionType } from '../enums/meals'
import type { StudentStage } from '../enums/students'
import type { Attachment } from './attachments'
import { baseApi, RestMethods } from './baseApi'
import type { ListQuery, PagedList } from './lists'
import { path } from './path'
import type { GroupMembership } from './records'
import type { Unanswered } from './unanswered'

/** Who signed a child in or out; staff have the relation "SCHOOL_PERSONNEL". */
export type Signer = { name?: string; relation?: string }

/** One stay of a child. Times are "HH:mm:ss". */
export type AttendanceTransaction = {
  entry_data?: { sign_in_time?: string; by?: Signer }
  /** Absent until the child has left. */
  exit_data?: { sign_out_time?: string; by?: Signer }
}

export type AttendanceStudent = {
  _id: string
  name: string
  stage: StudentStage
  dob?: string
  avatar?: Attachment | null
  meal_subscription?: MealSubscriptionType | ''
}

/** One child on one day. */
export type Attendance = {
  _id: string
  ref_id: string
  student: AttendanceStudent
  /** "YYYY-MM-DD" */
  date: string
  /** The weekday's English name. */
  day: string
  /** Whether the child has been in on that day, and whether it has left since. */
  signed_in?: boolean
  signed_out?: boolean
  /** Whether an expected sign-in or sign-out never came. */
  failed_sign_in?: boolean
  failed_sign_out?: boolean
  /** When the child is expected and picked up, "HH:mm:ss"; absent or "N/A" on a day without such times. */
  actual_sign_in_time?: string
  actual_sign_out_time?: string
  /** The stays of the day, the oldest first. */
  transactions?: AttendanceTransaction[]
  extended_care?: { _id: string; from: string; to: string }[]
  extra_curricular_activities?: { _id: string; name: string }[]
  leave?: { type?: LeaveTypes } | null
  hours_attended?: number | string
  rooms?: GroupMembership[]
}

/** A child in the staff's lists, with each of its days in the period. */
export type AttendanceRow = {
  _id: string
  student: AttendanceStudent
  rooms: GroupMembership[]
  health_concern_categories?: string[]
  /** At least one day, the first one first. */
  data: Attendance[]
  total_hours_attended?: number | string
}

/** What the staff's lists are narrowed to. An entry that is null or absent lets every child pass. */
export type AttendanceListFilter = {
  activities: string[] | null
  period: TimePeriods
  normal_plans: null
  /** "early_birds" and "evenings"; for the evenings also the weekday of `date` and "special_days". */
  extended_care: string[] | null
  leave_type: LeaveTypes[] | null
  /** "YYYY-MM-DD" */
  date: string
  group: string[] | null
  attendance_type: AttendanceTypes[] | null
  stage?: StudentStage[] | null
  /** "mornings" and "afternoons" */
  normal_care?: string[]
  /** True for those who have been in, false for those who were expected and neither came nor are on leave. */
  signed_in?: boolean
  signed_out?: boolean
}

/** The children who have been in on a day; `stages` also counts those with "extended" care. */
export type SignedInStats = { total: number; stages: Partial<Record<StudentStage | 'extended', number>> }
/** `leave` counts sick children, `missed_sign_up` those who were expected and didn't come. */
export type AbsenceStats = { total: number; holiday: number; leave: number; missed_sign_up: number }
export type StudentCumulativeStats = {
  total: number
  incoming_students: number
  stages: Partial<Record<StudentStage, number>>
}

type AttendancePage = PagedList<'attendance', AttendanceRow>

/** Who signs a child in or out, by exactly one of three proofs. */
export type SignedBy =
  | { user_id: string }
  /** The four digits of a pickup person without an account. */
  | { sign_in_code: string }
  /** The six digits that are typed at the kiosk. */
  | { attendance_pin_code: string }
export type SignBody = SignedBy & { date: string }
type SignRequest = { studentId: string; body: SignBody }

/** Whether the school has a child as signed in, or as signed out, whose sign-in or sign-out it never answered. */
const isSigned =
  (isIn: boolean): Unanswered =>
  async ({ url, body }, ask) => {
    const childId = url.split('/')[2]!
    const { date, ...proof } = body as SignBody
    const answer = (await ask(
      'user_id' in proof
        ? {
            url: path`/attendance/${childId}/child_attendance`,
            params: { filter: { date, period: TimePeriods.DAILY } },
          }
        : { url: '/attendance/all_child_attendance', params: { date, ...proof } },
    )) as { attendance: Attendance[] } | undefined
    const day = answer?.attendance.find(({ student }) => student._id === childId)
    return !!day?.signed_in && !day.signed_out === isIn
  }

/** Who is in, who has left and who is absent. */
export const attendanceApi = baseApi.injectEndpoints({
  endpoints: build => ({
    attendanceList: build.query<AttendancePage, ListQuery & { filter: AttendanceListFilter }>({
      query: params => ({ url: '/attendance', params }),
      providesTags: ['Attendance'],
    }),
    /** Who is expected on days to come. */
    virtualAttendanceList: build.query<AttendancePage, ListQuery & { start_date: string; end_date?: string }>({
      query: params => ({ url: '/attendance/virtual_attendance', params }),
      providesTags: ['Attendance'],
    }),
    // A refused sign-in often means that somebody else was faster: both writes refresh the lists in any case.
    signInStudent: build.mutation<unknown, SignRequest>({
      query: ({ studentId, body }) => ({
        url: path`/students/${studentId}/sign_in`,
        method: RestMethods.POST,
        body,
      }),
      extraOptions: { unanswered: isSigned(true) },
      invalidatesTags: ['Attendance'],
    }),
    signOutStudent: build.mutation<unknown, SignRequest>({
      query: ({ studentId, body }) => ({
        url: path`/students/${studentId}/sign_out`,
        method: RestMethods.POST,
        body,
      }),
      extraOptions: { unanswered: isSigned(false) },
      invalidatesTags: ['Attendance'],
    }),
    absenceStats: build.query<AbsenceStats, { date: string }>({
      query: params => ({ url: '/stats/absence_stats', params }),
      transformResponse: (answer: { absence_stats: AbsenceStats }) => answer.absence_stats,
      providesTags: ['Attendance'],
    }),
    signedInStats: build.query<SignedInStats, { date: string }>({
      query: params => ({ url: '/stats/signed_in_stats', params }),
      transformResponse: (answer: { signed_in_stats: SignedInStats }) => answer.signed_in_stats,
      providesTags: ['Attendance'],
    }),
    studentCumulativeStats: build.query<StudentCumulativeStats, void>({
      query: () => '/stats/student_cumulative',
      transformResponse: (answer: { student_cumulative: StudentCumulativeStats }) => answer.student_cumulative,
    }),
    childAttendance: build.query<PagedList<'attendance', Attendance>, ListQuery & { childId: string }>({
      query: ({ childId, ...params }) => ({ url: path`/attendance/${childId}/child_attendance`, params }),
      providesTags: ['Attendance'],
    }),
    /** The children of whoever stands at the door: of the session, or of the PIN that is sent. */
    allChildAttendance: build.query<
      { attendance: Attendance[] },
      { date: string; sign_in_code?: string; attendance_pin_code?: string }
    >({
      query: params => ({ url: '/attendance/all_child_attendance', params }),
      providesTags: ['Attendance'],
      // The next person at the same device finds neither these children nor the PIN.
      keepUnusedDataFor: 0,
    }),
  }),
})

export const {
  useAttendanceListQuery,
  useVirtualAttendanceListQuery,
  useSignInStudentMutation,
  useSignOutStudentMutation,
  useAbsenceStatsQuery,
  useSignedInStatsQuery,
  useStudentCumulativeStatsQuery,
  useChildAttendanceQuery,
  useAllChildAttendanceQuery,
} = attendanceApi
