import type { Event } from '@/core/api/events'
import { nameValue } from '@/core/texts/nameValue'
import { translate } from '@/core/texts/translate'
import { Person } from '@/ui/people/Person'

type RequestingChildProps = { child: NonNullable<Event['requester_profile']>['child_profile'] }

/** For whom a parent has asked for an event, if they did. */
export const RequestingChild = ({ child }: RequestingChildProps) =>
  child && (
    <Person
      name={child.name}
      photo={child.avatar?.url}
      about={child.stage && `${translate('LABEL_AGE_GROUP')}: ${nameValue(child.stage)}`}
    />
  )
