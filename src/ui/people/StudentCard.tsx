import type { Attachment } from '@/core/api/attachments'
import type { StudentStage } from '@/core/enums/students'
import { nameValue } from '@/core/texts/nameValue'
import { translate } from '@/core/texts/translate'
import { StyledCardWrapper } from '@/ui/layout/StyledCardWrapper'
import { Person } from './Person'

export type StudentCardProps = {
  student: { name: string; stage?: StudentStage; avatar?: Attachment | null }
  /** What else is to be known of the child before it is changed: a text key, and what holds now. */
  fact?: { title: string; value: string }
}

/** Whom a dialog is about to change. */
export function StudentCard({ student: { name, stage, avatar }, fact }: StudentCardProps) {
  const facts = [{ title: 'LABEL_AGE_GROUP', value: nameValue(stage) || '-' }, ...(fact ? [fact] : [])]
  return (
    <StyledCardWrapper borderColor="gray.300">
      <Person
        size="xs"
        name={name}
        photo={avatar?.url}
        about={facts.map(({ title, value }) => `${translate(title)}: ${value}`).join(' | ')}
      />
    </StyledCardWrapper>
  )
}
