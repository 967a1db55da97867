import { english } from './english'

const texts: Record<string, string> = english

export type TextValues = Record<string, string | number>

/**
 * The words for a key, with each `{{name}}` filled by the value of that name. Whatever is no key (a person's name,
 * a message of the back end) comes back unchanged.
 */
export function translate(text = '', values: TextValues = {}): string {
  return Object.hasOwn(texts, text) ? fill(texts[text]!, values) : text
}

const fill = (template: string, values: TextValues) =>
  template.replace(/{{\s*(\w+)\s*}}/g, (_, name) => String(Object.hasOwn(values, name) ? values[name] : ''))

/** A stretch of a text; `tag` is the number of the style that it asks for. */
export type TextRun = { tag?: number; words: string }

/** The runs of a text with numbered tags: "<0>Please</0> wait". A value can't bring tags of its own. */
export function translateRuns(text: string, values: TextValues = {}): TextRun[] {
  const template = Object.hasOwn(texts, text) ? texts[text]! : text
  const runs = template.split(/<(\d)>(.*?)<\/\1>/s)
  // Each tag gives three pieces: what stands before it, its number and its words.
  return runs.flatMap((piece, i) => {
    if (i % 3 === 1) return { tag: Number(piece), words: fill(runs[i + 1]!, values) }
    return i % 3 === 0 && piece ? { words: fill(piece, values) } : []
  })
}
