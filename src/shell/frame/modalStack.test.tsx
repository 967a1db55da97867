import { fireEvent, screen } from '@testing-library/react-native'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { renderApp } from '../../../test/render'
import { createModalStack, type Dialogs, type ModalHandle } from './createModalStack'

type Params = { Share: { file: string }; People: { file?: string; onCloseWithData?: (people: string[]) => void } }

const { openModal, ModalHost } = createModalStack<Params>()
const dialogs: Dialogs<Params> = {
  Share: ({ modal }: { modal: ModalHandle<Params, 'Share'> }) => (
    <>
      <UIText>{`Share ${modal.getParam('file')}`}</UIText>
      <LuButton onPress={() => modal.openModal('People', { file: modal.getParam('file') })}>Choose people</LuButton>
    </>
  ),
  People: ({ modal }: { modal: ModalHandle<Params, 'People'> }) => (
    <>
      <UIText>Who may see it?</UIText>
      <LuButton onPress={modal.closeAllModals}>Save</LuButton>
      <LuButton onPress={() => modal.closeModal('People', () => modal.getParam('onCloseWithData')?.(['Mara']))}>
        Keep
      </LuButton>
    </>
  ),
}

test('a dialog opens the next one above itself, and saving there closes both', async () => {
  await renderApp(<ModalHost dialogs={dialogs} />)
  openModal('Share', { file: 'summer.jpg' })
  await fireEvent.press(await screen.findByText('Choose people'))
  expect(await screen.findByText('Who may see it?')).toBeVisible()
  expect(screen.getByText('Share summer.jpg')).toBeVisible()
  await fireEvent.press(screen.getByText('Save'))
  expect(screen.queryByText('Who may see it?')).toBeNull()
  expect(screen.queryByText('Share summer.jpg')).toBeNull()
})

test('a dialog closed by its name hands its choice back, and the one below stays', async () => {
  const chosen = jest.fn()
  await renderApp(<ModalHost dialogs={dialogs} />)
  openModal('Share', { file: 'summer.jpg' })
  openModal('People', { onCloseWithData: chosen })
  await fireEvent.press(await screen.findByText('Keep'))
  expect(chosen).toHaveBeenCalledWith(['Mara'])
  expect(screen.queryByText('Who may see it?')).toBeNull()
  expect(screen.getByText('Share summer.jpg')).toBeVisible()
})
