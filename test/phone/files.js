// The phone’s own part of `expo-file-system`. A file is sent by the name that the phone knows. Films are long.
const { once } = require('node:events')
const http = require('node:http')

class File {
  constructor(...path) {
    this.uri = path.map(part => part.uri ?? part).join('/')
  }
  get name() {
    return this.uri.split('/').at(-1)
  }
  async copy() {}
  async preview() {}
  /** Tells a story what was saved. Nothing comes to whom the school doesn’t know. */
  static downloadFileAsync = jest.fn(async (address, file, { headers }) => {
    const [answer] = await once(http.get(address, { headers }), 'response')
    if (answer.statusCode !== 200) throw new Error(`No file came, but ${answer.statusCode}`)
    file.size = answer.resume().headers['content-length'] ?? 1
  })
  upload(address, { fieldName, mimeType, parameters, headers }) {
    const parts = Object.entries(parameters).map(([name, text]) => [`name="${name}"`, text])
    const content = 'x'.repeat(this.name.endsWith('.mov') ? 6_000_000 : 1)
    parts.push([`name="${fieldName}"; filename="${this.name}"\r\ncontent-type: ${mimeType}`, content])
    const body = parts.map(([head, text]) => `--part\r\ncontent-disposition: form-data; ${head}\r\n\r\n${text}\r\n`)
    const all = { ...headers, 'content-type': 'multipart/form-data; boundary=part' }
    return new Promise((done, fail) => {
      const request = http.request(address, { method: 'POST', headers: all }, async answer => {
        let text = ''
        for await (const chunk of answer) text += chunk
        done({ body: text, status: answer.statusCode, headers: {} })
      })
      request.on('error', fail).end(`${body.join('')}--part--\r\n`)
    })
  }
}

class Directory extends File {
  create() {}
  delete() {}
}

module.exports = { File, Directory, Paths: { cache: 'file:///cache' }, UploadType: { MULTIPART: 1 } }
