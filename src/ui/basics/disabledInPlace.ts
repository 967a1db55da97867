/** Marks a button as disabled and leaves it the focus, which a browser takes from one that is disabled for real. */
export const disabledInPlace = (isDisabled: boolean) => ({
  'aria-disabled': isDisabled,
  // As a property it would disable a browser's button for real.
  ref: (button: unknown) => (button as Element | null)?.setAttribute?.('aria-disabled', String(isDisabled)),
})
