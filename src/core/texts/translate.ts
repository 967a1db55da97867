import { english } from './english'

const texts: Record<string, string> = english

/**
 * The words for a key, with each `{{name}}` filled by the value of that name. Whatever is no key (a person's name,
 * a message of the back end) comes back unchanged.
 */
export function translate(text = '', values: Record<string, string | number> = {}): string {
  if (!Object.hasOwn(texts, text)) return text
  return texts[text]!.replace(/{{\s*(\w+)\s*}}/g, (_, name) => String(Object.hasOwn(values, name) ? values[name] : ''))
}
