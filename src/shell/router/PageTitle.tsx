/** Phones name no page. */
export const PageTitle = (_: { children: string }) => null
