import { createContext } from 'react'

/**
 * Hands out a captcha token for each thing that the school takes from people without an account, such as a file. Absent
 * for whoever is signed in; without a token in time there is none.
 */
export const VisitorTokens = createContext<(() => Promise<string | undefined>) | undefined>(undefined)
