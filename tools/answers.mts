// What the answers of the school always hold, as the types of `src/core/api` have it: `readAnswer` completes them by it.
// `npm run types` says when the types have changed since, and `npm run check` writes it down anew.
import { globSync, readFileSync, writeFileSync } from 'node:fs'
import { isDeepStrictEqual } from 'node:util'
import { type CallExpression, isCallExpression, isPropertyAssignment, type Node } from 'typescript/ast'
import { API, SymbolFlags, type Type, TypeFlags } from 'typescript/sync'

/**
 * A list, or a record with whatever in it is always there. What may be absent has a "?" and is looked into when it is
 * there. Names are for records that have to be made up.
 */
type Demanded = [] | [Demanded] | { [name: string]: Demanded | '' }

const file = 'src/core/api/demanded.json'

using compiler = new API()
const [project] = compiler.createSnapshot({ openFiles: ['src/core/api/baseApi.ts'] }).getProjects()
const { program, checker } = project!

const isEmpty = (demanded: Demanded) => Object.keys(demanded).length === 0

const known = new Map<number, Demanded | undefined>()
function demandedBy(type: Type) {
  if (!known.has(type.id)) known.set(type.id, findDemanded(type))
  return known.get(type.id)
}

/** Nothing for texts, numbers and the like. */
function findDemanded(type: Type): Demanded | undefined {
  if (checker.isArrayType(type)) {
    const [item] = checker.getTypeArguments(type as never)
    const demanded = demandedBy(item!)
    return demanded && !isEmpty(demanded) ? [demanded] : []
  }
  const kinds = type.isUnionType() ? type.getTypes() : [type]
  if (!kinds.every(({ flags }) => flags & (TypeFlags.Object | TypeFlags.Intersection))) return undefined
  const fields = checker.getPropertiesOfType(type).flatMap(({ name, flags }) => {
    const field = checker.getTypeOfPropertyOfType(type, name)!
    const value = checker.getNonNullableType(field)
    const isOptional = flags & SymbolFlags.Optional || value.id !== field.id
    const demanded = demandedBy(value)
    if (!demanded || (isOptional && isEmpty(demanded))) return []
    return isOptional
      ? [[`${name}?`, demanded]]
      : [[name, Array.isArray(demanded) ? demanded : { ...namesIn(value), ...demanded }]]
  })
  return Object.fromEntries(fields)
}

const namesIn = (type: Type) =>
  Object.fromEntries(
    checker
      .getPropertiesOfType(type)
      .filter(({ name, flags }) => /^(first_|last_)?name$/.test(name) && !(flags & SymbolFlags.Optional))
      .map(({ name }) => [name, ''] as const),
  )

/** What the school sends for an endpoint, which may hand out only a part of it. */
function demandedFrom({ typeArguments, arguments: [definition] }: CallExpression): Demanded | undefined {
  const handedOut = checker.getTypeFromTypeNode(typeArguments![0]!)
  const [, list] = /readWholeList<.+>\(.+, '(\w+)'/.exec(definition!.getText()) ?? []
  if (list) return { [list]: demandedBy(handedOut)!, meta: {} }
  const transform = checker.getTypeOfPropertyOfType(checker.getTypeAtLocation(definition!), 'transformResponse')
  const answer = transform ? checker.getParameterType(transform.getCallSignatures()[0]!, 0) : handedOut
  const demanded = demandedBy(answer)
  const [[name, record] = []] = Object.entries(demanded ?? {})
  const isOne = checker.getPropertiesOfType(answer).filter(({ flags }) => !(flags & SymbolFlags.Optional)).length <= 1
  if (!name || !record || !isOne || Array.isArray(record)) return demanded
  // A record that was asked for is there or isn't: none is made up.
  const fields = Object.entries(record).filter(([, field]) => field !== '')
  return fields.length === 0 ? undefined : { [name.endsWith('?') ? name : `${name}?`]: Object.fromEntries(fields) }
}

const endpoints: [string, Demanded][] = []

/** Finds definitions such as `camp: build.query<{ camp: Camp }, …>({ … })`. */
function readEndpoints(node: Node) {
  const isEndpoint =
    isPropertyAssignment(node) &&
    isCallExpression(node.initializer) &&
    node.initializer.expression.getText().startsWith('build.')
  if (!isEndpoint) return void node.forEachChild(readEndpoints)
  const demanded = demandedFrom(node.initializer as CallExpression)
  if (demanded && !isEmpty(demanded)) endpoints.push([node.name.getText(), demanded])
}

for (const name of globSync('src/core/api/*.ts').sort()) readEndpoints(program.getSourceFile(name)!)
const isCurrent = isDeepStrictEqual(JSON.parse(readFileSync(file, 'utf8')), Object.fromEntries(endpoints))

if (!isCurrent && process.argv.includes('--write')) {
  const lines = endpoints.map(([name, demanded]) => `  "${name}": ${JSON.stringify(demanded)}`)
  writeFileSync(file, `{\n${lines.join(',\n')}\n}\n`)
} else if (!isCurrent) {
  console.log(`The types of the school’s answers have changed since ${file} was written: npm run check`)
  process.exitCode = 1
}
