import { tabStorage } from '@/core/services/tabStorage'
import { isVisitor } from '@/core/services/visits'

// Whose each page of the tab's history is, noted by the name that the router gives it there, and who was here last.

const { history } = window
const ownerKey = () => `owner of ${history.state?.id}`
const ownerHere = () => tabStorage.getItem(ownerKey())
const personKey = 'person'

/** Whose the page is that the browser has loaded. The router then gives its place another name. */
let loadedOf = ownerHere()

/** The page in front is that person's from now on. Without one, a page that was loaded anew stays whose it was. */
export function ownPage(person: string | undefined) {
  if (person) tabStorage.setItem(personKey, person)
  const owner = person ?? loadedOf
  loadedOf = undefined
  if (!owner) return
  // By then the page has its place in the history.
  const timer = setTimeout(() => {
    if (history.state?.id) tabStorage.setItem(ownerKey(), owner)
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
window.addEventListener('popstate', turnHome)
