import { type ReactNode, useId, useMemo } from 'react'
import { Platform, View, type ViewProps } from 'react-native'
import { faulty } from '@/ui/basics/intoView'
import { FieldErrorContext } from '@/ui/entries/FieldErrorContext'
import { type FieldMeta, hasShownError, LuFieldError } from './LuFieldError'

type LuValidationFieldProps = ViewProps & { fieldMeta: FieldMeta; children: ReactNode }

/** A form control with the line for its error under it. */
export function LuValidationField({ fieldMeta, children, ...stack }: LuValidationFieldProps) {
  const errorId = useId()
  const isInvalid = hasShownError(fieldMeta)
  const isChanged = fieldMeta.dirty
  const field = useMemo(() => ({ errorId, isInvalid, isChanged }), [errorId, isInvalid, isChanged])
  return (
    // A form finds by it where the first error is.
    <View {...stack} {...(isInvalid && (Platform.OS === 'web' ? { dataSet: { faulty: true } } : { id: faulty }))}>
      <FieldErrorContext.Provider value={field}>{children}</FieldErrorContext.Provider>
      <LuFieldError id={errorId} meta={fieldMeta} />
    </View>
  )
}
