import { File } from 'expo-file-system'

/** A file on the device as a part of a form. */
export async function formPart(uri: string, name: string, type: string): Promise<Blob> {
  // The phone's `fetch` reads a part through `bytes` and names it by `name`, which a `File` takes from its address.
  return { uri, name, type, bytes: () => new File(uri).bytes() } as unknown as Blob
}

/** Puts a file's content to an address outside the school; answers with the HTTP status. */
export async function putFile(address: string, uri: string, headers: Record<string, string>): Promise<number> {
  // Sent from where it lies: a video doesn't fit into the app's memory.
  const { status } = await new File(uri).upload(address, { httpMethod: 'PUT', headers })
  return status
}
