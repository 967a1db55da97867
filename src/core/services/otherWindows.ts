/** The app has one window on a phone. */
export const onOtherWindow = (_look: () => unknown) => {}
