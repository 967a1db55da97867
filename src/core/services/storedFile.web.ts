import type { Disposition } from '../api/attachments'

/** What a browser shows without running it: an opened file counts as a page of the app. */
const harmless = /^(application\/pdf|image\/(png|jpeg|gif|webp|bmp))$/

/** A browser asks by itself where it has to. */
export const mayKeep = async (_name: string): Promise<boolean> => true

/** Fetches a file into the page. Whatever isn't a whole file is a failure. */
export async function fetchFile(address: string, name: string, headers: Record<string, string>): Promise<File> {
  const answer = await fetch(address, { headers })
  const content = await answer.blob()
  if (!answer.ok || !content.size) throw new Error(`No file came, but ${answer.status}`)
  return new File([content], name, { type: content.type })
}

/**
 * Opens a file in a tab of its own or, where that can't be, saves it where the browser keeps downloads. `onSaved` hears
 * of that alone.
 */
export async function presentFile(file: File, disposition: Disposition, onSaved: () => void): Promise<void> {
  const address = URL.createObjectURL(file)
  // The tab or the download needs a moment to read it.
  setTimeout(() => URL.revokeObjectURL(address), 60_000)
  if (disposition === 'inline' && harmless.test(file.type) && window.open(address)) return
  const link = document.createElement('a')
  link.href = address
  link.download = file.name
  link.click()
  onSaved()
}
