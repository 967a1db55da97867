/** A table for spreadsheets, which would run a name that begins like a formula. */
export const csv = (rows: unknown[][]) =>
  rows
    .map(row =>
      row
        .map(value => String(value ?? '').replace(/^[=+\-@\t\r]/, "'$&"))
        .map(text => `"${text.replaceAll('"', '""')}"`)
        .join(','),
    )
    .join('\r\n')
