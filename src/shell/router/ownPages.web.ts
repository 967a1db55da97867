import { tabStorage } from '@/core/services/tabStorage'
import { isVisitor } from '@/core/services/visits'

// Whose each page of the tab's history is, noted by the name that the router gives it there, and who was here last.

const { history } = window
const ownerKey = () => `owner of ${history.state?.id}`
const noted = () => tabStorage.getItem(ownerKey())
/** Whose the page was that the browser has loaded, until the router has given its place another name. */
let loadedOf = noted()
const ownerHere = () => noted() ?? loadedOf
const personKey = 'person'

/** With the new name of a place goes whose it is. */
function keepOwner() {
  const { id } = history.state ?? {}
  if (!loadedOf) return
  const timer = setInterval(() => {
    if (history.state?.id === id) return
    clearInterval(timer)
    tabStorage.setItem(ownerKey(), ownerHere()!)
    loadedOf = undefined
  }, 20)
}

/** The page in front is that person's from now on. */
export function ownPage(person: string | undefined) {
  if (!person) return
  tabStorage.setItem(personKey, person)
  // By then the page has its place in the history.
  const timer = setTimeout(() => {
    if (history.state?.id) tabStorage.setItem(ownerKey(), person)
  })
  return () => clearTimeout(timer)
}

/** Whether somebody else has had a page open at this place of the history. */
export function isOfAnother(person: string | undefined) {
  const owner = ownerHere()
  return owner !== undefined && owner !== person
}

/** Whether somebody was there without an account, and may have signed in for the sake of the page. */
export const isOfVisitor = () => isVisitor(ownerHere() ?? '')

/** Whoever goes back past the beginning of the own visit comes home, and not to what somebody else has looked at. */
function turnHome() {
  if (isOfAnother(tabStorage.getItem(personKey))) history.replaceState(history.state, '', '/')
}

turnHome()
keepOwner()
window.addEventListener('popstate', turnHome)
