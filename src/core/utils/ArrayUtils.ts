export const ArrayUtils = {
  /** Entries that a menu, tab list or form has only sometimes: [...returnIf(isStaff, edit, remove), close]. */
  returnIf: <Item>(condition: unknown, ...items: Item[]): Item[] => (condition ? items : []),

  /** Joins what is there: a first and a last name of which either may be missing. */
  joinTruthyStrings: (texts: unknown[], separator = ' ') => texts.filter(Boolean).join(separator),
}
