/**
 * A flag, or a character with all that joins it: accents, the colour of a skin, the other members of a family. Written
 * out, as not every phone's engine knows the classes of Unicode.
 */
const first = /^(?:[\u{1f1e6}-\u{1f1ff}]{2}|.(?:[\u0300-\u036f\ufe0f\u20e3\u{1f3fb}-\u{1f3ff}]|\u200d.)*)/su

/** What stands for a name where its photo is missing: "M" for Mia, "🦊" for "🦊 Foxes". */
export const initial = (name: string) => (first.exec(name.trim())?.[0] ?? '').toUpperCase()
