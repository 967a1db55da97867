import { Redirect, useLocalSearchParams } from 'expo-router'
import type { ComponentType } from 'react'
import type { LeadChild } from '@/core/api/leads'
import { useAppSelector } from '@/core/store/createStore'
import { leadFormSelectors } from '@/core/store/leadFormSlice'
import { withOwnLead } from '../draft/withOwnLead'
import { useChildPages } from './useChildPages'

export type ChildPageProps = {
  child: LeadChild
  /** Its place in the draft. */
  index: number
}

/** A page about one child of the registration form. Where there is no such child, it leads back to those there are. */
export const withChild = (Page: ComponentType<ChildPageProps>) =>
  withOwnLead(() => {
    const { studentIndex } = useLocalSearchParams<{ studentIndex?: string }>()
    const index = Number(studentIndex) || 0
    const child = useAppSelector(state => leadFormSelectors.selectStudentByIndex(state, index))
    const { list } = useChildPages()
    return child ? <Page key={child.creation_id ?? child._id} child={child} index={index} /> : <Redirect href={list} />
  })
