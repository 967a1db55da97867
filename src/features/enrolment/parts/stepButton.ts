/** Three of them stand side by side on a phone. */
export const stepButton = { flexGrow: 1, flexBasis: 90, maxWidth: 200, paddingHorizontal: 8 }
