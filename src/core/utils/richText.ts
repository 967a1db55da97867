import { isOutward } from './outward'

const lines = ['p', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6', 'pre'] as const
/** A `div` is a line of its own, without the spacing of a paragraph. */
const containers = ['div', 'blockquote', 'ul', 'ol', 'li'] as const
const formats = ['strong', 'em', 'u', 's', 'code', 'a', 'br'] as const

export type RichBlock = { tag: (typeof lines | typeof containers)[number]; children: RichNode[] }

export type RichFormat = {
  tag: (typeof formats)[number]
  /** On links only: an address of http, https, mailto or tel. */
  href?: string
  children: RichNode[]
}

/** A piece of text, or a part of it. Blocks may stand beside text, but never inside a format. */
export type RichNode = string | RichBlock | RichFormat

type RichElement = RichBlock | RichFormat
type Tag = RichElement['tag']

/** The editor's tags. All others vanish, and the text between them stays. */
const known = new Map<string, Tag>([
  ...[...lines, ...containers, ...formats].map(tag => [tag, tag] as const),
  ['b', 'strong'],
  ['i', 'em'],
  ['strike', 's'],
  ['del', 's'],
  // The cells of a pasted table.
  ['td', 'div'],
  ['th', 'div'],
])
const knownTag = new RegExp(`<(${[...known.keys()].join('|')})[\\s/>]`, 'i')

/** Elements whose content is nothing to read. */
const wordless =
  /^(script|style|iframe|object|svg|math|template|noscript|title|textarea|select|xmp|audio|video|canvas)$/i

/** What lies deeper keeps its words and loses its formatting. */
const maxDepth = 40

const isOneOf = (tags: readonly Tag[], { tag }: RichElement) => tags.includes(tag)

export const isBlock = (node: RichNode): node is RichBlock => typeof node !== 'string' && !isOneOf(formats, node)

/**
 * Reads text that people wrote, plain or with the markup of a rich-text editor. Whatever was put into it, the answer
 * holds words, the formatting above and checked links, and nothing else.
 */
export function readRichText(html: string): RichNode[] {
  const root: RichBlock = { tag: 'div', children: [] }
  /** The elements that haven't ended yet, from the outermost to the innermost. */
  const open: RichElement[] = [root]
  const innermost = () => open[open.length - 1]!
  // In markup a line break is but a blank; in plain text it was meant.
  const isPlain = !knownTag.test(html)

  function addText(source: string) {
    const { children } = innermost()
    const previous = children[children.length - 1]
    let text = source
    if (!isPlain && !open.some(({ tag }) => tag === 'pre')) {
      text = text.replace(/[ \t\r\n\f]+/g, ' ')
      // The blanks that indent the markup of a line don't indent the line.
      const isAfterBreak = typeof previous === 'object' && (isBlock(previous) || previous.tag === 'br')
      if (isAfterBreak || (!previous && !isOneOf(formats, innermost()))) text = text.replace(/^ /, '')
    }
    if (text === '') return
    text = decode(text)
    if (typeof previous === 'string') children[children.length - 1] = previous + text
    else children.push(text)
  }

  function end(tag: Tag) {
    const at = open.findLastIndex(element => element.tag === tag)
    if (at > 0) open.length = at
  }

  function begin(tag: Tag, source: string) {
    const element = { tag, children: [] } as RichElement
    if (isBlock(element)) {
      while (isOneOf([...formats, ...lines], innermost())) open.pop()
      // An entry ends where the next one of its list begins.
      if (tag === 'li' && open.findLast(outer => isOneOf(['li', 'ul', 'ol'], outer))?.tag === 'li') end('li')
    }
    if (element.tag === 'a') {
      end('a')
      element.href = readAddress(source)
      if (!element.href) return
    }
    if (tag !== 'br' && open.length > maxDepth) return
    innermost().children.push(element)
    if (tag !== 'br') open.push(element)
  }

  const markup = /<!--|<[!?]|<(\/?)([a-z][^\s/>]*)/gi
  let position = 0
  for (let mark = markup.exec(html); mark; mark = markup.exec(html)) {
    const [start, slash, name] = mark
    let next = name ? endOfTag(html, mark.index) : endOf(start === '<!--' ? '-->' : '>', html, mark.index + 2)
    // A "<" that nothing ends belongs to the text.
    if (next < 0) break
    addText(html.slice(position, mark.index))
    const source = html.slice(mark.index, next)
    const tag = name && known.get(name.toLowerCase())
    if (tag && slash) end(tag)
    else if (tag) begin(tag, source)
    else if (name && !slash && wordless.test(name) && !source.endsWith('/>')) next = endOfContent(html, next, name)
    position = next
    markup.lastIndex = next
  }
  addText(html.slice(position))
  return root.children
}

/** The same text as HTML that is safe to hand to an editor. */
export const cleanRichText = (html: string): string => write(readRichText(html))

/** The words alone, one line for each block. */
export const plainText = (html: string): string =>
  words(readRichText(html))
    .split('\n')
    .map(line => line.trim())
    .filter(Boolean)
    .join('\n')

const words = (nodes: RichNode[]): string =>
  nodes
    .map(node => {
      if (typeof node === 'string') return node
      if (node.tag === 'br') return '\n'
      return isBlock(node) ? `\n${words(node.children)}\n` : words(node.children)
    })
    .join('')

const write = (nodes: RichNode[]): string =>
  nodes
    .map(node => {
      if (typeof node === 'string') return encode(node).replace(/\n/g, '<br>')
      if (node.tag === 'br') return '<br>'
      const href = !isBlock(node) && node.href ? ` href="${encode(node.href)}"` : ''
      return `<${node.tag}${href}>${write(node.children)}</${node.tag}>`
    })
    .join('')

const encode = (text: string) =>
  text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;').replace(/"/g, '&quot;')

/** Where the text goes on after `end`; -1 when it never comes. */
function endOf(end: string, html: string, from: number): number {
  const at = html.indexOf(end, from)
  return at < 0 ? -1 : at + end.length
}

/** A ">" between quotes doesn't end a tag. */
function endOfTag(html: string, from: number): number {
  let quote = ''
  for (let i = from; i < html.length; i++) {
    const character = html[i]!
    if (quote) quote = character === quote ? '' : quote
    else if (character === '>') return i + 1
    else if (character === '"' || character === "'") quote = character
  }
  return -1
}

function endOfContent(html: string, from: number, name: string): number {
  const closing = new RegExp(`</${name}[\\s/>]`, 'gi')
  closing.lastIndex = from
  return closing.exec(html)?.index ?? html.length
}

/** The address of a link, if it is one that people may set. */
function readAddress(tag: string): string | undefined {
  for (const [, name, ...values] of tag.matchAll(/([^\s"'>/=]+)(?:\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+)))?/g)) {
    if (name?.toLowerCase() !== 'href') continue
    const address = decode(values.find(value => value !== undefined) ?? '').trim()
    return isOutward(address) ? address : undefined
  }
}

const characters = new Map(
  Object.entries({
    amp: '&',
    lt: '<',
    gt: '>',
    quot: '"',
    apos: "'",
    nbsp: '\u00a0',
    ndash: '–',
    mdash: '—',
    hellip: '…',
    bull: '•',
    middot: '·',
    deg: '°',
    euro: '€',
    copy: '©',
    lsquo: '‘',
    rsquo: '’',
    sbquo: '‚',
    ldquo: '“',
    rdquo: '”',
    bdquo: '„',
    laquo: '«',
    raquo: '»',
    auml: 'ä',
    ouml: 'ö',
    uuml: 'ü',
    Auml: 'Ä',
    Ouml: 'Ö',
    Uuml: 'Ü',
    szlig: 'ß',
    agrave: 'à',
    acirc: 'â',
    ccedil: 'ç',
    eacute: 'é',
    egrave: 'è',
    ecirc: 'ê',
    ocirc: 'ô',
    ugrave: 'ù',
  }),
)

const decode = (text: string) =>
  text.replace(/&(?:#(\d+)|#x([\da-f]+)|(\w+));/gi, (entity, decimal, hexadecimal, name) => {
    if (name) return characters.get(name) ?? entity
    const code = decimal ? Number(decimal) : Number.parseInt(hexadecimal, 16)
    return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : '\ufffd'
  })
