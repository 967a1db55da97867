/** No phone takes an app away with a question. */
export function useUnloadQuestion() {}
