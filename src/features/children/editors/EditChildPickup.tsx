import userPlus from 'lucide/dist/esm/icons/user-plus.mjs'
import { useState } from 'react'
import { Form } from 'react-final-form'
import { View } from 'react-native'
import type { AuthorizedPickup } from '@/core/api/children'
import { isDone, type WriteOutcome } from '@/core/api/isRefused'
import { translate, written } from '@/core/texts/translate'
import { fullName } from '@/core/utils/fullName'
import { isSame } from '@/core/utils/mergeChanges'
import { EntryButtons } from '@/ui/basics/EntryButtons'
import { LuButton } from '@/ui/basics/LuButton'
import { takeFocus } from '@/ui/basics/takeFocus'
import { UIText } from '@/ui/basics/UIText'
import { useFormSession } from '@/ui/entries/useFormSession'
import { StyledCardWrapper } from '@/ui/layout/StyledCardWrapper'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { OpenPickup } from './OpenPickup'
import { newPickup, type PickupRow, toPickupRow } from './pickupRows'

type EditChildPickupProps = {
  /** Under this name waits what was typed when the page goes. */
  keptAs: string
  pickups: AuthorizedPickup[]
  /** Takes a person with what they were `before`, unless it is a new one. */
  onSave: (pickup: PickupRow, before?: PickupRow) => PromiseLike<WriteOutcome>
  onDelete: (userId: string) => PromiseLike<WriteOutcome>
  /** One of the two has been done. */
  onSaved: () => PromiseLike<void>
  onCancel: () => void
}

// The buttons answer a little beyond their edges: the gap keeps the bin from taking presses on the pencil.
const line = { gap: 12, paddingVertical: 6, paddingRight: 4 }

/** The persons who may collect a child, one row each, of which one at a time opens into its fields. */
export function EditChildPickup({ keptAs, pickups, onSave, onDelete, onSaved, onCancel }: EditChildPickupProps) {
  // Taken once: what is read later must not touch a half-filled form.
  const [loaded] = useState(() => pickups.map(toPickupRow))
  const findLoaded = ({ _id }: PickupRow) => loaded.find(other => _id && other._id === _id)
  const { form, submit } = useFormSession<{ guardians: PickupRow[] }>({
    initialValues: { guardians: loaded },
    keptAs,
    onSave({ guardians }): PromiseLike<WriteOutcome> {
      const pickup = guardians[row.open!]!
      return onSave(pickup, findLoaded(pickup))
    },
    onSaved,
  })
  const [row, setRow] = useState<{ open?: number; isResumed?: boolean; justClosed?: number }>(() => {
    const left = form.getState().values.guardians.findIndex(pickup => !isSame(pickup, findLoaded(pickup)))
    return left < 0 ? {} : { open: left, isResumed: true }
  })
  const { ask, confirmation } = useConfirmation()

  async function finish(write: PromiseLike<WriteOutcome>) {
    const outcome = await write
    if (isDone(outcome)) await onSaved()
    return outcome
  }

  return (
    <Form<{ guardians: PickupRow[] }> form={form} onSubmit={submit}>
      {({ values: { guardians } }) => {
        function add() {
          form.initialize({ guardians: [...loaded, newPickup] })
          setRow({ open: loaded.length })
        }
        function close(i: number) {
          form.initialize({ guardians: loaded })
          setRow({ justClosed: i })
        }

        function cancel() {
          form.initialize({ guardians: loaded })
          onCancel()
        }

        async function dropNew() {
          form.initialize({ guardians: guardians.filter(({ _id }) => _id) })
          return {}
        }

        return (
          <View style={{ gap: 12 }}>
            {guardians.length === 0 && (
              <UIText color="black60" align="center" style={{ paddingVertical: 24 }}>
                You haven't added any pickups yet.
              </UIText>
            )}
            {guardians.map((pickup, i) => {
              const name = fullName(pickup.profile_attributes) || translate('LABEL_NEW_AUTHORIZED_PICKER')
              const key = pickup._id ?? 'new'
              return i === row.open ? (
                <OpenPickup
                  key={key}
                  name={name}
                  path={`guardians[${i}]`}
                  isNew={!pickup._id}
                  isResumed={row.isResumed}
                  onCancel={() => close(i)}
                />
              ) : (
                <StyledCardWrapper key={key} borderColor="black12" style={line}>
                  <UIText numberOfLines={1} style={{ flex: 1 }}>
                    {name}
                  </UIText>
                  <EntryButtons
                    name={name}
                    onEdit={() => setRow({ open: i })}
                    onDelete={() =>
                      ask({
                        description: 'HINT_DELETE_AUTHORIZED_PICKUP',
                        about: written(name),
                        consequence: pickup._id && 'The person’s account goes, too, for all your children.',
                        write: () => (pickup._id ? finish(onDelete(pickup._id)) : dropNew()),
                      })
                    }
                    editRef={i === row.justClosed ? takeFocus : undefined}
                  />
                </StyledCardWrapper>
              )
            })}
            <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 12, paddingTop: 8 }}>
              <LuButton variant="outline" onPress={cancel}>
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
            {confirmation}
          </View>
        )
      }}
    </Form>
  )
}
