/*
 * Shows one set of camp fields inside a card, a dialog and a side panel, to compare how each
 * container carries the same form. Opened hands every container an open flag and a close function,
 * and all three send their values to the same save function. It plays a slow server: after a pause
 * it either records the title or reports a refusal, and its returned outcome tells the form which
 * of the two happened. The recorded titles are listed below the containers.
 */
import { useState } from 'react'
import type { WriteOutcome } from '@/core/api/isRefused'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { UIText } from '@/ui/basics/UIText'
import { LuCheckbox } from '@/ui/choices/LuCheckbox'
import { LuChipGroup } from '@/ui/choices/LuChipGroup'
import { LuChipItem } from '@/ui/choices/LuChipItem'
import { LuDatePicker } from '@/ui/dates/LuDatePicker'
import { LuDropdown } from '@/ui/fields/LuDropdown'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { EditorForm } from '@/ui/forms/EditorForm'
import { EditorPanel } from '@/ui/forms/EditorPanel'
import { LuModal } from '@/ui/overlays/LuModal'
import { LuSidePanel } from '@/ui/overlays/LuSidePanel'
import { showResultToast } from '@/ui/overlays/toasts'
import { Opened } from './Opened'
import { Specimen } from './Specimen'

/**
 * The keys have to match the LuField names in CampFields, because save reads title and isRefused
 * from the submitted values by these keys. isRefused is no property of a camp but a switch that
 * lets the user choose the outcome of the save.
 */
type Camp = { title: string; leader: string; begins: string; days: number[]; isPaid: boolean; isRefused: boolean }

/**
 * Handed over as a bare function to the fields. The days field passes it the number of chosen days
 * instead of the array, because an empty array is itself a truthy value: undefined before any
 * choice, 0 once all are cleared, 2 for two days.
 */
const { required } = CommonValidators
/**
 * Name and value are the same string, so the form stores the leader's name itself and needs no
 * lookup to show it.
 */
const leaders = ['Noa Frei', 'Ben Roth'].map(name => ({ name, value: name }))
const days = ['Monday', 'Tuesday', 'Wednesday']

/** One of each kind of control. */
const CampFields = () => (
  <>
    <LuField name="title" validate={required}>
      {input => <LuInput {...input} label="Title of the camp" />}
    </LuField>
    <LuField name="leader" validate={required}>
      {input => <LuDropdown {...input} label="Led by" items={leaders} />}
    </LuField>
    <LuField name="begins" validate={required}>
      {input => <LuDatePicker {...input} label="Begins on" />}
    </LuField>
    <LuField<number[]> name="days" validate={chosen => required((chosen as number[] | undefined)?.length)}>
      {({ onChange }) => (
        <LuChipGroup aria-label="Days" onSelectionChange={onChange}>
          {days.map(day => (
            <LuChipItem key={day}>{day}</LuChipItem>
          ))}
        </LuChipGroup>
      )}
    </LuField>
    <LuField<boolean> name="isPaid" validate={required}>
      {({ value, onChange }) => (
        <LuCheckbox isChecked={value} onChange={onChange}>
          Its costs are covered
        </LuCheckbox>
      )}
    </LuField>
    <LuField<boolean> name="isRefused">
      {({ value, onChange }) => (
        <LuCheckbox isChecked={value} onChange={onChange}>
          Play a school that refuses it
        </LuCheckbox>
      )}
    </LuField>
  </>
)

/** The same fields in a card, a dialog and a side panel. */
export function EditorFormSpecimen() {
  // Kept outside the containers, so the titles outlive the closing of a form and saves from all
  // three end up in one list.
  const [saves, setSaves] = useState<string[]>([])

  // A refusal is reported by the return value and a toast, not by throwing, and it leaves the list
  // of saves alone. The updater form of setSaves matters because the function resumes 600 ms
  // later, when the list it saw at the start may be outdated.
  async function save({ title, isRefused }: Camp): Promise<WriteOutcome> {
    await new Promise(done => setTimeout(done, 600))
    if (isRefused) showResultToast('error', 'ERROR_UPDATE')
    else setSaves(titles => [...titles, title])
    // An untouched checkbox leaves isRefused undefined, and the negation turns that into done:
    // true just as it does for false.
    return { data: { done: !isRefused } }
  }

  // The card is mounted only while open, so its form state is dropped on closing. The dialog and
  // the side panel are rendered throughout and are told by isOpen whether to show. LuModal takes
  // onSubmit and its button texts directly, so its fields are not wrapped in an EditorForm here.
  return (
    <Specimen
      title="EditorForm"
      note="Save leads to the first field that is wrong. A refused one keeps what was typed."
    >
      <Opened by="Add a camp in a card">
        {(isOpen, close) =>
          isOpen && (
            <EditorPanel title="Add a camp">
              <EditorForm<Camp> onSave={save} onSaved={close} onCancel={close}>
                <CampFields />
              </EditorForm>
            </EditorPanel>
          )
        }
      </Opened>
      <Opened by="Add a camp in a dialog">
        {(isOpen, close) => (
          <LuModal<Camp>
            isOpen={isOpen}
            onClose={close}
            headingText="Add a camp"
            primaryBtnText="BTN_SAVE"
            secondaryBtnText="BTN_CANCEL"
            onSubmit={save}
          >
            <CampFields />
          </LuModal>
        )}
      </Opened>
      <Opened by="Add a camp in a side panel">
        {(isOpen, close) => (
          <LuSidePanel isOpen={isOpen} onClose={close} title="Add a camp" width={440}>
            <EditorForm<Camp> at="panel" onSave={save} onSaved={close} onCancel={close}>
              <CampFields />
            </EditorForm>
          </LuSidePanel>
        )}
      </Opened>
      <UIText>{saves.length > 0 && `Saved: ${saves.join(', ')}`}</UIText>
    </Specimen>
  )
}
