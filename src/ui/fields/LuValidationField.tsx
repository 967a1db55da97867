import { type ReactNode, useId, useMemo } from 'react'
import { View, type ViewProps } from 'react-native'
import { FieldErrorContext } from '@/ui/overlays/FieldErrorContext'
import { type FieldMeta, hasShownError, LuFieldError } from './LuFieldError'

type LuValidationFieldProps = ViewProps & { fieldMeta: FieldMeta; children: ReactNode }

/** A form control with the line for its error under it. */
export function LuValidationField({ fieldMeta, children, ...stack }: LuValidationFieldProps) {
  const errorId = useId()
  const isInvalid = hasShownError(fieldMeta)
  const field = useMemo(() => ({ errorId, isInvalid }), [errorId, isInvalid])
  return (
    // Browsers find by it where the first error is.
    <View {...stack} {...(isInvalid && { dataSet: { faulty: true } })}>
      <FieldErrorContext.Provider value={field}>{children}</FieldErrorContext.Provider>
      <LuFieldError id={errorId} meta={fieldMeta} />
    </View>
  )
}
