/** Only browsers lead through a page by the Tab key. */
export const SkipLink = () => null
