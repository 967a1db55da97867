/** Texts made fit for places that take few characters. */
export const CharUtils = {
  /** A file name for an upload, without accents and without letters beyond Latin-1: "Résumé.pdf" becomes "Resume.pdf". */
  normalize: (text: string) => text.normalize('NFD').replace(/[\u0100-\uffff]/g, ''),

  /** A closing parenthesis would end a parameter of a route. */
  encodeCloseParenthesis: (text: string) => text.replace(/\)/g, '%29'),
  decodeCloseParenthesis: (text: string) => text.replace(/%29/g, ')'),
}
