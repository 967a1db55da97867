import type { ReactNode } from 'react'
import { EmptyState, type EmptyStateProps } from './EmptyState'

type LuEmptyStateViewProps = Omit<EmptyStateProps, 'msg'> & { isEmpty: boolean; message?: string; children?: ReactNode }

/** Shows its children, or says that there are none. */
export function LuEmptyStateView({ isEmpty, message, children, ...state }: LuEmptyStateViewProps) {
  return isEmpty ? <EmptyState msg={message} {...state} /> : children
}
