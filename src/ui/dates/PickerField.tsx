import { type ReactNode, useState } from 'react'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { LuInput, type LuInputProps } from '@/ui/fields/LuInput'

type PickerFieldProps = Pick<LuInputProps, 'label' | 'aria-label' | 'value' | 'testID' | 'rightIconTestId'> & {
  icon: IconShape
  disabled?: boolean
  /** Called when the dialog opens, and when it closes with or without a choice. */
  onFocus?: () => void
  onBlur?: () => void
  /** The dialog, built anew at every opening. */
  children: (close: () => void) => ReactNode
}

/** A form field that can't be typed into: a press on it opens a dialog to choose from. */
export function PickerField({ icon, disabled, onFocus, onBlur, children, ...field }: PickerFieldProps) {
  // Nothing until the first press: from then on the label stays above the field.
  const [isOpen, setOpen] = useState<boolean>()

  function open() {
    onFocus?.()
    setOpen(true)
  }
  function close() {
    onBlur?.()
    setOpen(false)
  }

  return (
    <>
      <LuInput
        {...field}
        rightIcon={icon}
        disabled
        onPress={disabled ? undefined : open}
        {...(isOpen !== undefined && { isFocused: true })}
      />
      {isOpen && children(close)}
    </>
  )
}
