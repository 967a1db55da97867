// biome-ignore-all lint/suspicious/noArrayIndexKey: the pieces of a text never change places
import type { ReactNode } from 'react'
import { Platform, Text, type TextStyle, View } from 'react-native'
import { isBlock, type RichBlock, type RichFormat, type RichNode, readRichText } from '@/core/utils/richText'
import { OutLink } from '@/ui/basics/OutLink'
import { UIText, type UITextProps } from '@/ui/basics/UIText'
import { fonts, themed } from '@/ui/theme/theme'

type RichTextProps = Pick<UITextProps, 'size' | 'weight' | 'color'> & {
  /** What people wrote, plain or formatted. */
  html: string
}

/** A text that people have written and formatted. It is drawn piece by piece, so nothing in it can act on the page. */
export function RichText({ html, ...look }: RichTextProps) {
  return (
    <View>
      <Blocks nodes={readRichText(html)} look={look} depth={0} />
    </View>
  )
}

const formats: Record<Exclude<RichFormat['tag'], 'a' | 'br'>, TextStyle> = {
  strong: { fontFamily: fonts.bold },
  em: { fontStyle: 'italic' },
  u: { textDecorationLine: 'underline' },
  s: { textDecorationLine: 'line-through' },
  code: { fontFamily: Platform.select({ ios: 'Menlo', default: 'monospace' }) },
}

/** What sets the words of a block apart. Headings begin a level below that of the page. */
const looks: Partial<Record<RichBlock['tag'], UITextProps>> = {
  h1: { heading: 2, size: 18, weight: 'bold' },
  h2: { heading: 3, size: 16, weight: 'bold' },
  h3: { heading: 3, weight: 'bold' },
  h4: { heading: 3, weight: 'semiBold' },
  h5: { heading: 3, weight: 'semiBold' },
  h6: { heading: 3, weight: 'semiBold' },
  pre: { style: formats.code },
}

/** The room between a block and its neighbours; what isn't named keeps none. */
const rooms: Partial<Record<RichBlock['tag'], number>> = {
  p: 8,
  pre: 8,
  blockquote: 12,
  ul: 8,
  ol: 8,
  h1: 16,
  h2: 16,
  h3: 12,
  h4: 12,
  h5: 12,
  h6: 12,
}

const useStyles = themed(theme => ({
  item: { flexDirection: 'row', gap: theme.space(2) },
  content: { flex: 1 },
  quote: { paddingLeft: theme.space(3), borderLeftWidth: 3, borderLeftColor: theme.color('gray.300') },
}))

/** What all parts of a text get: its look, and how many lists with bullets they lie in. */
type Setting = { look: UITextProps; depth: number }

/** Blocks below each other. The words between two of them count as a block, too. */
function Blocks({ nodes, ...setting }: Setting & { nodes: RichNode[] }) {
  const blocks: (RichBlock | RichNode[])[] = []
  for (const node of nodes) {
    const last = blocks[blocks.length - 1]
    if (isBlock(node)) blocks.push(node)
    else if (Array.isArray(last)) last.push(node)
    else blocks.push([node])
  }
  const room = (block: (typeof blocks)[number]) => (Array.isArray(block) ? 0 : (rooms[block.tag] ?? 0))
  return blocks.map((block, i) => (
    <View key={i} style={{ marginTop: i && Math.max(room(blocks[i - 1]!), room(block)) }}>
      {Array.isArray(block) ? <Words nodes={block} look={setting.look} /> : <Block {...block} {...setting} />}
    </View>
  ))
}

function Block({ tag, children, look, depth }: Setting & RichBlock) {
  const styles = useStyles()
  if (tag === 'ul' || tag === 'ol') return <List isNumbered={tag === 'ol'} nodes={children} look={look} depth={depth} />
  const content = <Blocks nodes={children} look={{ ...look, ...looks[tag] }} depth={depth} />
  return tag === 'blockquote' ? <View style={styles.quote}>{content}</View> : content
}

function List({ isNumbered, nodes, look, depth }: Setting & { isNumbered: boolean; nodes: RichNode[] }) {
  const styles = useStyles()
  let number = 0
  return (
    <View role="list">
      {nodes.map((node, i) => {
        const isItem = typeof node !== 'string' && node.tag === 'li'
        if (isItem) number++
        return (
          <View key={i} role="listitem" style={[styles.item, { marginTop: i && 4 }]}>
            <UIText {...look} aria-hidden={!isNumbered} align="right" style={{ minWidth: isNumbered ? 20 : 12 }}>
              {isItem && (isNumbered ? `${number}.` : depth % 2 ? '–' : '•')}
            </UIText>
            <View style={styles.content}>
              <Blocks nodes={isItem ? node.children : [node]} look={look} depth={isNumbered ? depth : depth + 1} />
            </View>
          </View>
        )
      })}
    </View>
  )
}

function Words({ nodes, look }: { nodes: RichNode[]; look: UITextProps }) {
  const last = nodes[nodes.length - 1]
  // The break at a line's end adds nothing, but it keeps an empty line open.
  const shown = typeof last === 'object' && last.tag === 'br' ? nodes.slice(0, -1) : nodes
  return <UIText {...look}>{shown.length ? words(shown) : ' '}</UIText>
}

const words = (nodes: RichNode[]): ReactNode[] =>
  nodes.map((node, i) => {
    if (typeof node === 'string') return node
    if (node.tag === 'br') return '\n'
    const content = words(node.children)
    if (isBlock(node)) return content
    const { tag, href } = node
    return tag === 'a' ? (
      <OutLink key={i} href={href}>
        {content}
      </OutLink>
    ) : (
      <Text key={i} style={formats[tag]}>
        {content}
      </Text>
    )
  })
