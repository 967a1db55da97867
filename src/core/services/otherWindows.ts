/** The app has one window on a phone. */
export const onOtherWindow = (_look: () => unknown) => {}
export const onClosedWindow = (_look: () => unknown) => {}
export const answerOtherWindows = (_hasEntries: () => boolean) => {}
export const hasEntriesElsewhere = async () => false
