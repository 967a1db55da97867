/** A picked file has an address of its own in the page. */
const read = async (uri: string) => (await fetch(uri)).blob()

/** A file on the device as a part of a form. */
export async function formPart(uri: string, name: string, type: string): Promise<Blob> {
  return new File([await read(uri)], name, { type })
}

/** Sends a form, which knows where the content of its file lies. */
export const sendForm = (request: Request, _form: FormData): Promise<Response> => fetch(request)

/** Puts a file's content to an address outside the school; answers with the HTTP status. */
export async function putFile(address: string, uri: string, headers: Record<string, string>): Promise<number> {
  const { status } = await fetch(address, {
    method: 'PUT',
    headers,
    body: await read(uri),
    credentials: 'omit',
  })
  return status
}
