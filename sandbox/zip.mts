import { crc32 } from 'node:zlib'

/** Files in one archive, as they are. */
export function zip(files: { name: string; content: Uint8Array }[]) {
  const parts: Uint8Array[] = []
  const contents: Buffer[] = []
  let place = 0
  for (const { name, content } of files) {
    const path = Buffer.from(name)
    const about = Buffer.alloc(26)
    // Version 2.0; names are UTF-8. Nothing is packed, and the first day of 1980 stands for no date.
    about.writeUInt16LE(20, 0)
    about.writeUInt16LE(0x800, 2)
    about.writeUInt16LE(0x21, 8)
    about.writeUInt32LE(crc32(content), 10)
    about.writeUInt32LE(content.length, 14)
    about.writeUInt32LE(content.length, 18)
    about.writeUInt16LE(path.length, 22)

    const end = Buffer.alloc(14)
    end.writeUInt32LE(place, 10)
    contents.push(Buffer.from('PK\x01\x02\x14\x00', 'latin1'), about, end, path)
    parts.push(Buffer.from('PK\x03\x04', 'latin1'), about, path, content)
    place += 30 + path.length + content.length
  }
  const directory = Buffer.concat(contents)
  const last = Buffer.alloc(22)
  last.write('PK\x05\x06', 'latin1')
  last.writeUInt16LE(files.length, 8)
  last.writeUInt16LE(files.length, 10)
  last.writeUInt32LE(directory.length, 12)
  last.writeUInt32LE(place, 16)
  return Buffer.concat([...parts, directory, last])
}
