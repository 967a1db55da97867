/** Lets the tests load what the app loads when it is first shown: they know no `import()`. */
module.exports = ({ template }) => {
  const load = template.expression(`
    Promise.resolve(require(FILE)).then(loaded => (loaded.__esModule ? loaded : { ...loaded, default: loaded }))
  `)
  return {
    visitor: {
      CallExpression(path) {
        if (path.node.callee.type === 'Import') path.replaceWith(load({ FILE: path.node.arguments[0] }))
      },
    },
  }
}
