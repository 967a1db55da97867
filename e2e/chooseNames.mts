/** The names that contain one of the words with which somebody asked for them, or all of them without a word. */
export function chooseNames(names: string[], words: string[]) {
  const chosen = names.filter(name => words.some(word => name.toLowerCase().includes(word.toLowerCase())))
  if (words.length === 0) return names
  if (chosen.length > 0) return chosen
  console.error(`Nothing has ${words.map(word => `"${word}"`).join(' or ')} in its name.`)
  process.exit(1)
}
