import arrowLeft from 'lucide/dist/esm/icons/arrow-left.mjs'
import download from 'lucide/dist/esm/icons/download.mjs'
import folderPlus from 'lucide/dist/esm/icons/folder-plus.mjs'
import link from 'lucide/dist/esm/icons/link.mjs'
import notebook from 'lucide/dist/esm/icons/notebook-pen.mjs'
import plus from 'lucide/dist/esm/icons/plus.mjs'
import upload from 'lucide/dist/esm/icons/upload.mjs'
import { useRef, useState } from 'react'
import { View } from 'react-native'
import { CommonValidators } from '@/core/utils/CommonValidators'
import { EntryButtons } from '@/ui/basics/EntryButtons'
import { LuIcon } from '@/ui/basics/LuIcon'
import { StyledFab } from '@/ui/basics/StyledFab'
import { UIText } from '@/ui/basics/UIText'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { DeleteConfirmationModal } from '@/ui/overlays/DeleteConfirmationModal'
import { FabModal } from '@/ui/overlays/FabModal'
import { InfoActionModal } from '@/ui/overlays/InfoActionModal'
import { LuActionSheet } from '@/ui/overlays/LuActionSheet'
import { LuDialog } from '@/ui/overlays/LuDialog'
import { LuModal, type LuModalProps } from '@/ui/overlays/LuModal'
import { Overlay } from '@/ui/overlays/Overlay'
import { showResultToast } from '@/ui/overlays/toasts'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { Opened } from './Opened'
import { Specimen } from './Specimen'

const pause = (time: number) => new Promise(done => setTimeout(done, time))

type Note = { title: string; text: string }
const note: Partial<Note> = { title: 'Allergies' }

function NoteModal(dialog: Partial<LuModalProps<Note>> & Pick<LuModalProps<Note>, 'isOpen'>) {
  return (
    <LuModal<Note>
      headingText="Add a note for Mia Keller"
      primaryBtnText="BTN_SAVE"
      secondaryBtnText="BTN_CANCEL"
      initialValues={note}
      {...dialog}
    >
      <UIText style={{ marginBottom: 20 }}>Everyone who looks after Mia reads this note in the morning.</UIText>
      <LuField name="title" validate={CommonValidators.required}>
        {input => <LuInput {...input} label="Title" />}
      </LuField>
      <LuField name="text" validate={CommonValidators.required}>
        {input => <LuInput {...input} label="Note" />}
      </LuField>
    </LuModal>
  )
}

const festival = 'Lantern festival'

function Events() {
  const [events, setEvents] = useState(['Autumn walk', festival, 'Baking day'])
  // The question keeps the `write` that it was asked with, and would see an old state.
  const isRefused = useRef(true)
  const { ask, confirmation } = useConfirmation()

  async function remove(event: string) {
    await pause(600)
    if (event === festival && isRefused.current) {
      isRefused.current = false
      showResultToast('error', 'The festival has guests')
      return { data: { done: false } }
    }
    // The list is read anew only then.
    setTimeout(() => setEvents(left => left.filter(other => other !== event)), 200)
    return {}
  }

  return (
    <View style={{ width: 320 }}>
      {events.map(event => (
        <View key={event} style={{ flexDirection: 'row', alignItems: 'center' }}>
          <UIText style={{ flex: 1 }}>{event}</UIText>
          <EntryButtons
            name={event}
            onDelete={() =>
              ask({
                title: 'event',
                about: event,
                consequence: 'Everybody who takes part gets a mail.',
                write: () => remove(event),
              })
            }
          />
        </View>
      ))}
      {confirmation}
    </View>
  )
}

export default function DialogsSection() {
  const [saved, setSaved] = useState(0)
  const [chosen, setChosen] = useState('')
  return (
    <>
      <Specimen title="LuModal" note="Cancel drops what was entered. Escape, the marks and a press outside keep it.">
        <Opened by="Save slowly">
          {(isOpen, close) => (
            <NoteModal
              isOpen={isOpen}
              onClose={close}
              onSubmit={async () => {
                await pause(1200)
                setSaved(count => count + 1)
                return {}
              }}
            />
          )}
        </Opened>
        <Opened by="Save in vain">
          {(isOpen, close) => (
            <NoteModal
              isOpen={isOpen}
              onClose={close}
              onSubmit={async () => {
                await pause(600)
                showResultToast('error', 'The school can’t be reached')
                return { error: { status: 503 } }
              }}
            />
          )}
        </Opened>
        <Opened by="With a way back">
          {(isOpen, close) => (
            <LuModal isOpen={isOpen} onClose={close} headingText="LABEL_CHAT" iconName={arrowLeft} hideFooter>
              <UIText>Whom would you like to write to?</UIText>
            </LuModal>
          )}
        </Opened>
        <Opened by="Small, with a mark everywhere">
          {(isOpen, close) => (
            <LuModal
              isOpen={isOpen}
              onClose={close}
              headingText="LABEL_CANCEL_MEAL"
              primaryBtnText="BTN_DONE"
              btnBgColor="error.500"
              modalSize="sm"
              showCloseButton
              onSubmit={() => ({})}
            >
              <UIText>Mia’s lunch on Friday will be cancelled.</UIText>
            </LuModal>
          )}
        </Opened>
        <UIText>{`Saved ${saved} times`}</UIText>
      </Specimen>

      <Specimen title="useConfirmation" note="Each deletion takes a while; the first try at the festival is refused.">
        <Events />
      </Specimen>

      <Specimen title="DeleteConfirmationModal">
        <Opened by="Not to be dismissed">
          {(open, close) => (
            <DeleteConfirmationModal
              open={open}
              undismissible
              icon={notebook}
              description="HINT_COMPLETE_PROFILE"
              btnText={{ primary: 'BTN_UPDATE_PROFILE' }}
              primaryBtnColor="primary.500"
              onClose={close}
              onConfirmedClose={close}
            />
          )}
        </Opened>
      </Specimen>

      <Specimen title="InfoActionModal">
        <Opened by="Tell of a full camp">
          {(open, close) => (
            <InfoActionModal
              open={open}
              title="The summer camp is full"
              description="We can tell you as soon as a place becomes free."
              imageUrl="/favicon.svg"
              btnText={{ primary: 'Put Noah on the waiting list' }}
              undismissible
              onClose={close}
              onConfirmed={close}
            />
          )}
        </Opened>
      </Specimen>

      <Specimen title="LuDialog" note="The box alone; whoever opens it brings the layer.">
        <Opened by="Rename a folder">
          {(isOpen, close) => (
            <Overlay isOpen={isOpen} onClose={close}>
              <LuDialog
                headingText="Rename the folder"
                primaryBtnText="Rename"
                secondaryBtnText="Cancel"
                onPressPrimary={close}
                onPressSecondary={close}
                onPressCloseIcon={close}
              >
                <LuInput label="Name" value="Autumn walk" />
              </LuDialog>
            </Overlay>
          )}
        </Opened>
        <Opened by="Read the house rules">
          {(isOpen, close) => (
            <Overlay isOpen={isOpen} onClose={close}>
              <LuDialog headingText="House rules" primaryBtnText="Done" onPressPrimary={close} fixHeight fixWidth>
                {Array.from({ length: 24 }, (_, i) => (
                  // biome-ignore lint/suspicious/noArrayIndexKey: the rules never move
                  <UIText key={i} style={{ marginBottom: 12 }}>
                    {`${i + 1}. Outdoor shoes stay at the door, so that everyone can play on the floor.`}
                  </UIText>
                ))}
              </LuDialog>
            </Overlay>
          )}
        </Opened>
      </Specimen>

      <Specimen title="StyledFab and FabModal">
        <View style={{ width: 220, height: 96, backgroundColor: '#EEF2F1' }}>
          <StyledFab
            aria-label="Create a folder"
            icon={<LuIcon name={plus} size={20} color="primary.500" />}
            bottom={20}
            right={20}
          />
        </View>
        <Opened by="Open the speed dial">
          {(isOpen, close) => (
            <FabModal
              isOpen={isOpen}
              fabItems={[
                { title: 'LABEL_CREATE_FOLDER', icon: folderPlus, action: 'createFolder' },
                { title: 'LABEL_UPLOAD_MEDIA_FILES', icon: upload, action: 'addAsset' },
                { title: 'LABEL_HOLIDAY', img: '/favicon.svg', action: 'holiday' },
              ]}
              onPressItem={action => {
                setChosen(action)
                close()
              }}
              onClose={close}
            />
          )}
        </Opened>
        <UIText>{chosen && `Chosen: ${chosen}`}</UIText>
      </Specimen>

      <Specimen title="LuActionSheet">
        {[false, true].map(hideDragIndicator => (
          <Opened key={String(hideDragIndicator)} by={hideDragIndicator ? 'Sheet without a handle' : 'Share a photo'}>
            {(isOpen, close) => (
              <LuActionSheet isOpen={isOpen} onClose={close} hideDragIndicator={hideDragIndicator}>
                <LuActionSheet.Content>
                  <LuActionSheet.Item icon={link} onPress={close}>
                    Get Link
                  </LuActionSheet.Item>
                  <LuActionSheet.Item icon={download} onPress={close}>
                    Download
                  </LuActionSheet.Item>
                </LuActionSheet.Content>
              </LuActionSheet>
            )}
          </Opened>
        ))}
      </Specimen>
    </>
  )
}
