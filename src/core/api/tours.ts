import type { StudentStage } from '../enums/students'
import { baseApi } from './baseApi'
import { path } from './path'

/** A family's visit of the school. */
export type Tour = {
  _id: string
  email?: string
  stages?: StudentStage[]
  /** Who has asked for it. */
  suppliant?: { first_name: string; last_name: string; phone?: string }
  /** What the staff have written down after it. */
  completion_notes?: string
}

/** Visits of families who think about the school. */
const toursApi = baseApi.injectEndpoints({
  endpoints: build => ({
    tour: build.query<Tour, { tourId: string }>({
      query: ({ tourId }) => path`/tours/${tourId}`,
      transformResponse: (answer: { tour: Tour }) => answer.tour,
      providesTags: ['Tour'],
    }),
  }),
})

export const { useLazyTourQuery } = toursApi
