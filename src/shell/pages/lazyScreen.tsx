import type { ComponentType } from 'react'
import { Loader } from '@/ui/basics/Loader'
import { lazyPart } from '@/ui/basics/lazyPart'
import { ErrorPanel } from './ErrorPanel'

/** A screen in a web bundle of its own. */
export const lazyScreen = <P extends object>(load: () => Promise<{ default: ComponentType<P> }>) =>
  lazyPart(() => load().then(module => module.default), Loader, ErrorPanel)
