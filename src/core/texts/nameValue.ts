import { translate } from './translate'

/** The words for a value that the school stores: "Toddler" for the stage "toddler". Others stand for themselves. */
export function nameValue(value = '') {
  const key = `LABEL_${value.replace(/\s+/g, '_')}`.toUpperCase()
  const words = translate(key)
  return words === key ? value : words
}
