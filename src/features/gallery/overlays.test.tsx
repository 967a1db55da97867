/*
 * Opens the gallery's overlays one by one and checks that the back key closes them, save for the
 * dialog that waits for its button.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { pressBackKey, renderApp } from '../../../test/render'
import DialogsSection from './DialogsSection'
import PanelsSection from './PanelsSection'

/**
 * Each pair holds the name of the opening button and a text found inside its overlay.
 */
const overlays = [
  ['Save slowly', 'Add a note for Mia Keller'],
  ['Delete Autumn walk', 'Are you sure you want to delete this event?'],
  ['Rename a folder', 'Rename the folder'],
  ['Open the speed dial', 'Upload Media Files'],
  ['Share a photo', 'Get Link'],
  ['Show Mia’s week', 'Mia’s week'],
  ['Show the summer camp', 'Camps Detail'],
  ['Filter the events', 'Event Types'],
] as const

test('the back key of a phone closes each dialog and panel, except one that has to be answered', async () => {
  await renderApp(
    <>
      <DialogsSection />
      <PanelsSection />
    </>,
  )
  // All run on one mounted tree, so every overlay starts where the last was closed.
  for (const [opener, content] of overlays) {
    await fireEvent.press(screen.getByRole('button', { name: opener }))
    await pressBackKey(content)
    expect(screen.queryByText(content)).toBeNull()
  }

  // Finding the button after the back key proves that the dialog stayed, since getByRole throws
  // otherwise.
  await fireEvent.press(screen.getByRole('button', { name: 'Not to be dismissed' }))
  await pressBackKey(/complete your profile/)
  await fireEvent.press(screen.getByRole('button', { name: 'Update Profile' }))
  expect(screen.queryByText(/complete your profile/)).toBeNull()
})
