import { View } from 'react-native'
import { useEventRsvpAnswersQuery } from '@/core/api/events'
import { readOnReturn } from '@/core/api/lists'
import { Loader } from '@/ui/basics/Loader'
import { RetryButton } from '@/ui/basics/RetryButton'
import { UIText } from '@/ui/basics/UIText'

type RsvpResponsesProps = {
  /** The parent's `_id`. */
  userId: string
  /** The event's `ref_id`. */
  eventId: string
}

/** What one parent has answered. */
export function RsvpResponses({ userId, eventId }: RsvpResponsesProps) {
  const { currentData, isError, refetch } = useEventRsvpAnswersQuery({ userId, eventId }, readOnReturn)
  if (!currentData) return isError ? <RetryButton onPress={refetch} /> : <Loader />
  if (!currentData.rsvp_answers?.length) {
    return (
      <UIText color="black60" align="center">
        Not responded
      </UIText>
    )
  }
  return (
    <View style={{ gap: 16 }}>
      {currentData.rsvp_answers.map(({ question, answer: { _id, content, selected_options = [] } }) => (
        <View key={_id} style={{ gap: 4 }}>
          <UIText color="black60">{question}</UIText>
          {selected_options.length > 0 ? (
            selected_options.map(option => (
              <UIText key={option.content} style={{ paddingLeft: 16 }}>{`👉 ${option.content}`}</UIText>
            ))
          ) : (
            <UIText weight="semiBold">{content}</UIText>
          )}
        </View>
      ))}
    </View>
  )
}
