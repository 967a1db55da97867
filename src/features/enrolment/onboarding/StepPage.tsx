import type { ReactNode } from 'react'
import { View } from 'react-native'
import { PageTitle } from '@/shell/router/PageTitle'
import { themed } from '@/ui/theme/theme'
import { FormColumn } from '../parts/FormPage'

const useStyles = themed(theme => ({
  name: { position: 'absolute', width: 1, height: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: theme.space(4) },
}))

/** A page between the form and the waiting list. The steps above it show its name, so that only listeners hear it here. */
export function StepPage({ title, children }: { title: string; children: ReactNode }) {
  return (
    <FormColumn>
      <PageTitle>{title}</PageTitle>
      <View role="heading" aria-level={1} aria-label={title} style={useStyles().name} />
      {children}
    </FormColumn>
  )
}

/** The buttons at its end. */
export const StepPageButtons = ({ children }: { children: ReactNode }) => (
  <View style={useStyles().buttons}>{children}</View>
)
