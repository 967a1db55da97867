export const StringUtils = {
  /** "OAKVANE" and "oakvane" both become "Oakvane". */
  capitalizeFirstLetter: (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase(),
}
