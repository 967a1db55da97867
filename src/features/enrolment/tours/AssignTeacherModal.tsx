import { useState } from 'react'
import { View } from 'react-native'
import { useManifestQuery } from '@/core/api/tenant'
import { type Tour, useUpdateTourMutation } from '@/core/api/tours'
import { type TourOrganizer, useGetTourOrganizerListingQuery } from '@/core/api/users'
import { translate } from '@/core/texts/translate'
import { StringUtils } from '@/core/utils/StringUtils'
import { RetryButton } from '@/ui/basics/RetryButton'
import { UIText } from '@/ui/basics/UIText'
import { searchNote } from '@/ui/fields/autocomplete'
import { LuAutocompleteInput } from '@/ui/fields/LuAutocompleteInput'
import { LuModal } from '@/ui/overlays/LuModal'
import { UIProfileCard } from '@/ui/people/UIProfileCard'

type AssignTeacherModalProps = { tour: Tour; open: boolean; onClose: () => void }

/** Administrators and teachers are listed in shapes of their own. */
const readOrganizer = (person: TourOrganizer) =>
  'profile' in person
    ? {
        id: person._id,
        name: `${person.profile.first_name} ${person.profile.last_name}`,
        photo: person.profile.avatar?.url,
        email: person.email,
      }
    : { id: person.ref_id, name: person.name, photo: person.avatar?.url, email: person.official_email }

/** Says who shows a family around. */
export function AssignTeacherModal({ tour, open, onClose }: AssignTeacherModalProps) {
  const { data: manifest } = useManifestQuery()
  const [query, setQuery] = useState('')
  const { data, isError, refetch } = useGetTourOrganizerListingQuery({ query, page: 1, per_page: 5 })
  const organizers = (data?.users ?? []).map(readOrganizer)
  const [chosen, setChosen] = useState<(typeof organizers)[number]>()
  const [updateTour] = useUpdateTourMutation()
  const { assigned_teacher: assigned } = tour
  const shown = chosen ?? (assigned && { ...assigned, id: tour._id, photo: assigned.avatar?.url })

  function assign() {
    if (chosen) return updateTour({ tourId: tour.ref_id, body: { tour: { user_id: chosen.id } } })
    onClose()
    return undefined
  }

  return (
    <LuModal
      isOpen={open}
      onClose={onClose}
      headingText="LABEL_ASSIGN_TEACHER_TOUR"
      primaryBtnText="BTN_ASSIGN"
      secondaryBtnText="BTN_CANCEL"
      btnAlignment="space-between"
      size="xl"
      hasChoices={chosen !== undefined}
      onSubmit={assign}
    >
      <View style={{ gap: 24 }}>
        <UIText size={16} weight="semiBold" color="black60">
          {translate('HINT_ASSIGN_TEACHER_TOUR', {
            manifestName: StringUtils.capitalizeFirstLetter(manifest?.name ?? ''),
          })}
        </UIText>
        <View style={{ gap: 12 }}>
          <UIText text="LABEL_ADDING_TEACHERS" weight="semiBold" />
          {isError ? (
            <RetryButton onPress={refetch} />
          ) : (
            <LuAutocompleteInput
              placeholder="LABEL_NAME"
              testID="nameInput"
              query={query}
              onQueryChange={setQuery}
              items={organizers.map(({ id, name, photo }) => ({ value: id, label: name, imageUrl: photo }))}
              itemsHaveAvatars
              note={searchNote(organizers, data?.users, data?.meta.total)}
              onSelectItem={id => setChosen(organizers.find(person => person.id === id))}
            />
          )}
          {shown && <UIProfileCard id={shown.id} name={shown.name} profile={shown.photo} email={shown.email} />}
        </View>
      </View>
    </LuModal>
  )
}
