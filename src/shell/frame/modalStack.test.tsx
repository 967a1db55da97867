import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { renderApp } from '../../../test/render'
import { createModalStack, type Dialogs, type ModalHandle } from './createModalStack'

type Params = { Share: { file: string }; People: { file?: string; onCloseWithData?: (people: string[]) => void } }

const { openModal, closeAllModals, ModalHost } = createModalStack<Params>()

const Share = ({ modal }: { modal: ModalHandle<Params, 'Share'> }) => (
  <>
    <UIText>{`Share ${modal.getParam('file')}`}</UIText>
    <LuButton onPress={() => modal.openModal('People', { file: modal.getParam('file') })}>Choose people</LuButton>
  </>
)
const People = ({ modal }: { modal: ModalHandle<Params, 'People'> }) => (
  <>
    <UIText>Who may see it?</UIText>
    <LuButton onPress={modal.closeAllModals}>Save</LuButton>
    <LuButton onPress={() => modal.closeModal('People', () => modal.getParam('onCloseWithData')?.(['Mara']))}>
      Keep
    </LuButton>
  </>
)
const dialogs: Dialogs<Params> = {
  Share: async () => ({ default: Share }),
  People: async () => ({ default: People }),
}

afterEach(closeAllModals)

test('a dialog opens the next one above itself, and saving there closes both', async () => {
  await renderApp(<ModalHost dialogs={dialogs} />)
  openModal('Share', { file: 'summer.jpg' })
  await fireEvent.press(await screen.findByText('Choose people'))
  expect(await screen.findByText('Who may see it?')).toBeVisible()
  expect(screen.getByText('Share summer.jpg')).toBeVisible()
  await fireEvent.press(screen.getByText('Save'))
  await waitFor(() => expect(screen.queryByText(/Who may see it|Share summer/)).toBeNull())
})

test('a dialog closed by its name hands its choice back, and the one below stays', async () => {
  const chosen = jest.fn()
  await renderApp(<ModalHost dialogs={dialogs} />)
  openModal('Share', { file: 'summer.jpg' })
  openModal('People', { onCloseWithData: chosen })
  await fireEvent.press(await screen.findByText('Keep'))
  expect(chosen).toHaveBeenCalledWith(['Mara'])
  await waitFor(() => expect(screen.queryByText('Who may see it?')).toBeNull())
  expect(screen.getByText('Share summer.jpg')).toBeVisible()
})

test('a dialog that didn’t arrive can be asked for again, or be left', async () => {
  // The app tries several times by itself, for seconds.
  jest.useFakeTimers()
  const load = jest.fn(dialogs.Share).mockRejectedValue(new Error())
  await renderApp(<ModalHost dialogs={{ ...dialogs, Share: load }} />)
  openModal('Share', { file: 'summer.jpg' })
  await fireEvent.press(await screen.findByRole('button', { name: 'Close' }))
  await waitFor(() => expect(screen.queryByText('Try Again')).toBeNull())
  openModal('Share', { file: 'winter.jpg' })
  const retry = await screen.findByText('Try Again')
  load.mockImplementation(dialogs.Share)
  await fireEvent.press(retry)
  expect(await screen.findByText('Share winter.jpg')).toBeVisible()
  jest.useRealTimers()
})
