import { LuButton, type LuButtonProps } from './LuButton'

/** A button for what can't be undone. */
export function LuDangerButton(button: LuButtonProps) {
  return <LuButton colorScheme="error" variant="outline" borderColor="error.800" color="error.800" {...button} />
}
