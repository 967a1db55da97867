import { uuid } from 'expo'

/** Twelve characters that nobody else's records have. */
export const randomId = () => uuid.v4().slice(-12)
