import type { ReactNode } from 'react'

export type FormAreaProps = { onSubmit: () => void; children: ReactNode }
