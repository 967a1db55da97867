const words = ['First', 'Second', 'Third', 'Fourth', 'Fifth', 'Sixth', 'Seventh', 'Eighth', 'Ninth', 'Tenth']

export const NumberUtils = {
  /** "Second" up to "Tenth", then "11th". */
  formatOrdinalWord: (number: number): string => words[number - 1] ?? NumberUtils.formatOrdinal(number),

  /** "2nd", "12th", "22nd" */
  formatOrdinal(number: number): string {
    const isTeen = Math.floor(number / 10) % 10 === 1
    return number + ((!isTeen && ['th', 'st', 'nd', 'rd'][number % 10]) || 'th')
  },
}
