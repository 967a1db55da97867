import type { ReactNode } from 'react'
import { type UseFieldConfig, useField } from 'react-final-form'
import type { ViewProps } from 'react-native'
import { useKeptField } from '@/ui/entries/useKeptField'
import { LuValidationField } from './LuValidationField'

/** What binds a control to its field; all of it can be spread onto those of the kit. */
type Binding<Value> = {
  name: string
  value: Value
  onChange: (value: Value) => void
  onFocus: () => void
  onBlur: () => void
}

type LuFieldProps<Value> = Omit<UseFieldConfig, 'subscription'> & {
  name: string
  style?: ViewProps['style']
  /** What stands under the field at once, in place of what its validation finds. */
  error?: string
  children: (input: Binding<Value>) => ReactNode
}

// Left to itself the form would drop an emptied text, and whoever receives the values would keep the old one.
const parse = (value: unknown) => value
const isEqual = (a: unknown, b: unknown) => (a ?? '') === (b ?? '')

/** One field of a form: the control, bound to its value, over the line for its error. */
export function LuField<Value = string>({ name, style, error, children, ...config }: LuFieldProps<Value>) {
  useKeptField(name)
  const { input, meta } = useField<Value>(name, { parse, isEqual, ...config })
  return (
    <LuValidationField fieldMeta={error ? { ...meta, error, touched: true } : meta} style={style}>
      {children(input)}
    </LuValidationField>
  )
}
