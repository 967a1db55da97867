export const StringUtils = {
  /** What stands for a name in a badge. An emoji counts as one letter, as in "🦊 Foxes". */
  initial: (text: string) => (Array.from(text)[0] ?? '').toUpperCase(),

  /** "OAKVANE" and "oakvane" both become "Oakvane". */
  capitalizeFirstLetter: (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase(),
}
