import userPlus from 'lucide/dist/esm/icons/user-plus.mjs'
import { useState } from 'react'
import { View } from 'react-native'
import type { AuthorizedPickup } from '@/core/api/children'
import type { WriteOutcome } from '@/core/api/isRefused'
import { translate } from '@/core/texts/translate'
import { fullName } from '@/core/utils/fullName'
import { EntryButtons } from '@/ui/basics/EntryButtons'
import { LuButton } from '@/ui/basics/LuButton'
import { takeFocus } from '@/ui/basics/takeFocus'
import { UIText } from '@/ui/basics/UIText'
import { StyledCardWrapper } from '@/ui/layout/StyledCardWrapper'
import { DeleteConfirmationModal } from '@/ui/overlays/DeleteConfirmationModal'
import type { FormSession } from '@/ui/overlays/formSession'
import { OpenPickup } from './OpenPickup'
import { newPickup, type PickupRow, toPickupRow } from './pickupRows'

type EditChildPickupProps = {
  pickups: AuthorizedPickup[]
  onSave: (pickup: PickupRow) => PromiseLike<WriteOutcome>
  refetch: () => unknown
  onDelete: (userId: string) => void
  isDeleting: boolean
  /** Closes the whole editor, after a success, too. */
  onCancel: () => void
}

/** A person with the form in which the row was open. It holds what was typed when another row opens. */
type Row = { pickup: PickupRow; unsent: { current: FormSession<PickupRow> | undefined } }

const toRow = (pickup: PickupRow): Row => ({ pickup, unsent: { current: undefined } })
const nameOf = ({ pickup, unsent }: Row) =>
  fullName((unsent.current?.form.getState().values ?? pickup).profile_attributes) ||
  translate('LABEL_NEW_AUTHORIZED_PICKER')

// The buttons answer a little beyond their edges: the gap keeps the bin from taking presses on the pencil.
const line = { gap: 12, paddingVertical: 6, paddingRight: 4 }

/** The persons who may collect a child, one row each, of which one at a time opens into its fields. */
export function EditChildPickup({ pickups, onSave, refetch, onDelete, isDeleting, onCancel }: EditChildPickupProps) {
  // Taken once: what is read later must not touch a half-filled form.
  const [loaded] = useState(() => pickups.map(toPickupRow))
  const [rows, setRows] = useState(() => loaded.map(toRow))
  const [{ open, justClosed }, setPlace] = useState<{ open?: number; justClosed?: number }>({})
  const [toRemove, setToRemove] = useState<PickupRow>()

  function add() {
    setRows([...rows, toRow(newPickup)])
    setPlace({ open: rows.length })
  }
  /** Drops whatever was typed, a new row included. */
  function close(i: number) {
    setRows(loaded.map(toRow))
    setPlace({ justClosed: i })
  }
  function remove() {
    setToRemove(undefined)
    if (toRemove?._id) onDelete(toRemove._id)
    else setRows(rows.filter(({ pickup }) => pickup._id))
  }

  return (
    <View style={{ gap: 12 }}>
      {rows.length === 0 && (
        <UIText color="black60" align="center" style={{ paddingVertical: 24 }}>
          You haven't added any pickups yet.
        </UIText>
      )}
      {rows.map((row, i) => {
        const { pickup, unsent } = row
        const name = nameOf(row)
        const key = pickup._id ?? 'new'
        return i === open ? (
          <OpenPickup
            key={key}
            name={name}
            pickup={pickup}
            unsent={unsent}
            onSubmit={onSave}
            refetch={refetch}
            onDone={onCancel}
            onClose={() => close(i)}
          />
        ) : (
          <StyledCardWrapper key={key} borderColor="black12" style={line}>
            <UIText numberOfLines={1} style={{ flex: 1 }}>
              {name}
            </UIText>
            <EntryButtons
              name={name}
              onEdit={() => setPlace({ open: i })}
              onDelete={() => setToRemove(pickup)}
              editRef={i === justClosed ? takeFocus : undefined}
            />
          </StyledCardWrapper>
        )
      })}
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 12, paddingTop: 8 }}>
        <LuButton variant="outline" onPress={onCancel}>
          BTN_CANCEL
        </LuButton>
        {open === undefined && (
          <LuButton
            // The row that was cancelled may have been the new one, which is gone.
            ref={justClosed === loaded.length ? takeFocus : undefined}
            variant="outline"
            LeftIconName={userPlus}
            onPress={add}
          >
            BTN_ADD_NEW_AUTHORIZED_PICKUP
          </LuButton>
        )}
      </View>
      <DeleteConfirmationModal
        open={toRemove !== undefined}
        description="HINT_DELETE_AUTHORIZED_PICKUP"
        isLoading={isDeleting}
        onClose={() => setToRemove(undefined)}
        onConfirmedClose={remove}
      />
    </View>
  )
}
