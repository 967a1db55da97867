import { use } from 'react'
import { LuButton, type LuButtonProps } from '@/ui/basics/LuButton'
import { SendingContext } from './sending'

/** Sends the `FormArea` around it. It is busy until that has ended, and while the form waits for an upload. */
export function SendButton({ isLoading, ...button }: Omit<LuButtonProps, 'onPress'>) {
  const { send, isHeld } = use(SendingContext)
  return <LuButton {...button} isLoading={isLoading || isHeld} onPress={send} />
}
