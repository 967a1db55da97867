// On a phone, nothing of the last person lies below the pages of the next.
export const ownPage = (_person: string | undefined) => {}
export const isOfAnother = (_person: string) => false
export const isOfVisitor = () => false
