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
  upload(address, { uploadType, httpMethod: method = 'POST', headers, ...form }) {
    const content = 'x'.repeat(this.name.endsWith('.mov') ? 6_000_000 : 1)
    const isForm = uploadType === UploadType.MULTIPART
    const all = { ...headers, ...(isForm && { 'content-type': 'multipart/form-data; boundary=part' }) }
    return new Promise((done, fail) => {
      const request = http.request(address, { method, headers: all }, async answer => {
        let text = ''
        for await (const chunk of answer) text += chunk
        done({ body: text, status: answer.statusCode, headers: {} })
      })
      request.on('error', fail).end(isForm ? this.write(form, content) : content)
    })
  }
  write({ fieldName, mimeType, parameters }, content) {
    const parts = Object.entries(parameters).map(([name, text]) => [`name="${name}"`, text])
    parts.push([`name="${fieldName}"; filename="${this.name}"\r\ncontent-type: ${mimeType}`, content])
    const body = parts.map(([head, text]) => `--part\r\ncontent-disposition: form-data; ${head}\r\n\r\n${text}\r\n`)
    return `${body.join('')}--part--\r\n`
  }
}

const UploadType = { MULTIPART: 1 }

class Directory extends File {
  create() {}
  delete() {}
}

module.exports = { File, Directory, Paths: { cache: 'file:///cache' }, UploadType }
