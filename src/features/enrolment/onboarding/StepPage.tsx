import type { ReactNode } from 'react'
import { View } from 'react-native'
import { PageTitle } from '@/shell/router/PageTitle'
import { FormColumn } from '../parts/FormPage'

const nameForListeners = { position: 'absolute', width: 1, height: 1 } as const

/** A page between the form and the waiting list. The steps above it show its name, so that only listeners hear it here. */
export function StepPage({ title, children }: { title: string; children: ReactNode }) {
  return (
    <FormColumn>
      <PageTitle>{title}</PageTitle>
      <View role="heading" aria-level={1} aria-label={title} style={nameForListeners} />
      {children}
    </FormColumn>
  )
}
