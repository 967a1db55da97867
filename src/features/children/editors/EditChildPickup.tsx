import userPlus from 'lucide/dist/esm/icons/user-plus.mjs'
import { useState } from 'react'
import { Form } from 'react-final-form'
import { View } from 'react-native'
import type { AuthorizedPickup } from '@/core/api/children'
import { translate, written } from '@/core/texts/translate'
import { fullName } from '@/core/utils/fullName'
import { EntryButtons } from '@/ui/basics/EntryButtons'
import { LuButton } from '@/ui/basics/LuButton'
import { takeFocus } from '@/ui/basics/takeFocus'
import { UIText } from '@/ui/basics/UIText'
import { StyledCardWrapper } from '@/ui/layout/StyledCardWrapper'
import { useConfirmation, type WriteOutcome } from '@/ui/overlays/useConfirmation'
import { OpenPickup } from './OpenPickup'
import { newPickup, type PickupRow, toPickupRow } from './pickupRows'

type EditChildPickupProps = {
  pickups: AuthorizedPickup[]
  onSave: (pickup: PickupRow) => Promise<void>
  onDelete: (userId: string) => PromiseLike<WriteOutcome>
  onCancel: () => void
}

// The buttons answer a little beyond their edges: the gap keeps the bin from taking presses on the pencil.
const line = { gap: 12, paddingVertical: 6, paddingRight: 4 }

const nameOf = ({ profile_attributes }: PickupRow) =>
  fullName(profile_attributes) || translate('LABEL_NEW_AUTHORIZED_PICKER')

/** The persons who may collect a child, one row each, of which one at a time opens into its fields. */
export function EditChildPickup({ pickups, onSave, onDelete, onCancel }: EditChildPickupProps) {
  // Taken once: what is read later must not touch a half-filled form.
  const [loaded] = useState(() => pickups.map(toPickupRow))
  const [row, setRow] = useState<{ open?: number; justClosed?: number }>({})
  const [askToRemove, removal] = useConfirmation(({ pickup, drop }: { pickup: PickupRow; drop: () => void }) => ({
    description: 'HINT_DELETE_AUTHORIZED_PICKUP',
    about: written(nameOf(pickup)),
    consequence: pickup._id && 'This also deletes the account with which this person signs in.',
    async write() {
      if (pickup._id) return onDelete(pickup._id)
      drop()
      return {}
    },
  }))

  return (
    <Form<{ guardians: PickupRow[] }>
      initialValues={{ guardians: loaded }}
      onSubmit={({ guardians }) => onSave(guardians[row.open!]!)}
    >
      {({ form, values: { guardians } }) => {
        function open(i: number) {
          // Fields that are drawn anew start from the initial values, which therefore take in what was typed.
          form.initialize(typed => typed)
          setRow({ open: i })
        }
        function add() {
          form.initialize({ guardians: [...loaded, newPickup] })
          setRow({ open: loaded.length })
        }
        function close(i: number) {
          form.initialize({ guardians: loaded })
          setRow({ justClosed: i })
        }
        /** Drops the row of a person who was never invited. */
        const drop = () => form.initialize({ guardians: guardians.filter(({ _id }) => _id) })

        return (
          <View style={{ gap: 12 }}>
            {guardians.length === 0 && (
              <UIText color="black60" align="center" style={{ paddingVertical: 24 }}>
                You haven't added any pickups yet.
              </UIText>
            )}
            {guardians.map((pickup, i) => {
              const name = nameOf(pickup)
              const key = pickup._id ?? 'new'
              return i === row.open ? (
                <OpenPickup
                  key={key}
                  name={name}
                  path={`guardians[${i}]`}
                  isNew={!pickup._id}
                  onCancel={() => close(i)}
                />
              ) : (
                <StyledCardWrapper key={key} borderColor="black12" style={line}>
                  <UIText numberOfLines={1} style={{ flex: 1 }}>
                    {name}
                  </UIText>
                  <EntryButtons
                    name={name}
                    onEdit={() => open(i)}
                    onDelete={() => askToRemove({ pickup, drop })}
                    editRef={i === row.justClosed ? takeFocus : undefined}
                  />
                </StyledCardWrapper>
              )
            })}
            <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 12, paddingTop: 8 }}>
              <LuButton variant="outline" onPress={onCancel}>
                BTN_CANCEL
              </LuButton>
              {row.open === undefined && (
                <LuButton
                  // The row that was cancelled may have been the new one, which is gone.
                  ref={row.justClosed === loaded.length ? takeFocus : undefined}
                  variant="outline"
                  LeftIconName={userPlus}
                  onPress={add}
                >
                  BTN_ADD_NEW_AUTHORIZED_PICKUP
                </LuButton>
              )}
            </View>
            {removal}
          </View>
        )
      }}
    </Form>
  )
}
