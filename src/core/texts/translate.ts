import { english } from './english'

const texts: Record<string, string> = english

export type TextValues = Record<string, string | number>

/** What people wrote themselves, such as the name of a room. It is never looked up, even if it reads like a key. */
export type Written = { written: string; toString: () => string }
export const written = (text = ''): Written => ({ written: text, toString: () => text })

/** What the components of the kit take wherever they show a text: a key, a finished text, or what people wrote. */
export type Words = string | Written
export const isWords = (content: unknown): content is Words =>
  typeof content === 'string' || (typeof content === 'object' && content !== null && 'written' in content)

/**
 * The words for a key, with each `{{name}}` filled by the value of that name. Whatever is no key (a finished text,
 * a message of the back end) comes back unchanged.
 */
export function translate(text: Words = '', values: TextValues = {}): string {
  if (typeof text === 'object') return text.written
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
