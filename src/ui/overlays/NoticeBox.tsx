import type { ComponentProps } from 'react'
import { FormOverlay } from './FormOverlay'
import { QuestionBox } from './QuestionBox'

/** A small box with a form in it: Escape, the way back and a press beside it ask before what was entered goes. */
export const NoticeBox = (box: Omit<ComponentProps<typeof QuestionBox>, 'layer'>) => (
  <QuestionBox {...box} layer={FormOverlay} />
)
