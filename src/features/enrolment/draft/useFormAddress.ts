import { useLocalSearchParams, usePathname, useSegments } from 'expo-router'

/** What each page of the registration form was opened with, and hands on to the next. */
const travelling = ['leadId', 'existing_user', 'userId']

/** The address of another page of the form: under the same path as this one, with whatever travels along. */
export function useFormAddress() {
  const path = usePathname()
  const segments = useSegments() as string[]
  const params = useLocalSearchParams<Record<string, string>>()
  // Parents have their own id in the path.
  const inQuery = travelling.filter(name => !segments.includes(`[${name}]`))
  const kept = inQuery.filter(name => params[name])

  return {
    /** Families fill it in without the office. */
    isPublic: path.startsWith('/onboarding/'),
    /** Takes out of this address whose form it is. */
    ofNobody: Object.fromEntries(inQuery.map(name => [name, undefined])),
    /** Its `own` values come on top; an undefined one takes out what would travel along. */
    hrefTo(page: string, own: Record<string, string | number | undefined> = {}) {
      const query = new URLSearchParams(kept.map(name => [name, params[name]!]))
      for (const [name, value] of Object.entries(own)) {
        if (value === undefined) query.delete(name)
        else query.set(name, String(value))
      }
      return `${page}?${query}`.replace(/\?$/, '')
    },
  }
}
