import { randomId } from '../utils/randomId'
import { tabStorage } from './tabStorage'

const key = 'visitor'

/** What whoever is here without an account is called in this tab. */
export const visitorHere = () => tabStorage.getItem(key) ?? key
export const isVisitor = (person: string) => person.startsWith(key)

/** Somebody signs in: whoever comes after them without an account is another visitor. */
export const endVisit = () => tabStorage.setItem(key, `${key} ${randomId()}`)
