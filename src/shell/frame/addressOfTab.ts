/** Where a tab of the families begins. */
export const addressOfTab = (name: string) => `/${name.replace('/index', '')}`
