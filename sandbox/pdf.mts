/** A page of plain lines as a PDF, the first one as its title. */
export function pdf([title = '', ...lines]: string[]): Uint8Array<ArrayBuffer> {
  const text = (line: string) => `(${line.replace(/[\\()]/g, '\\$&')}) Tj T*`
  const page = ['BT /F1 24 Tf 72 750 Td 36 TL', text(title), '/F1 12 Tf 20 TL', ...lines.map(text), 'ET'].join('\n')
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${page.length} >>\nstream\n${page}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
  ]
  let file = '%PDF-1.4\n'
  const places = objects.map((object, i) => {
    const place = file.length
    file += `${i + 1} 0 obj\n${object}\nendobj\n`
    return `${String(place).padStart(10, '0')} 00000 n \n`
  })
  const end = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.join('')}trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`
  // One byte for each letter, as the places count them.
  return new Uint8Array(Buffer.from(file + end, 'latin1'))
}
