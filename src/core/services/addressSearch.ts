import type { Address } from '../api/tenant'
import { tenantConfig } from '../config/tenantConfig'

// Searches addresses with the maps service, whose library runs in browsers only. It comes with the first search.

type Component = { longText?: string | null; types: string[] }

type Place = {
  fetchFields: (wanted: { fields: string[] }) => Promise<unknown>
  location?: object | null
  addressComponents?: Component[]
}

type Library = {
  AutocompleteSessionToken: new () => object
  AutocompleteSuggestion: {
    fetchAutocompleteSuggestions: (request: {
      input: string
      includedRegionCodes: string[]
      sessionToken: object
    }) => Promise<{ suggestions: { placePrediction?: { text: { text: string }; toPlace: () => Place } | null }[] }>
  }
}

type WithMaps = { google: { maps: { importLibrary: (name: 'places') => Promise<Library> } }; onMapsReady?: () => void }

export type FoundAddress = { text: string; read: () => Promise<Address | undefined> }

/** Without a key there is no search. */
export const searchesAddresses = tenantConfig.feKeys.mapsApiKey !== ''

/** The service wants to be named beside what it finds. */
export const addressSource = 'Google Maps'

let library: Promise<Library> | undefined
/** The service charges by session: that is a search with its choice. */
let session: object | undefined

/** The addresses in Switzerland that fit what was typed so far. */
export async function findAddresses(input: string): Promise<FoundAddress[]> {
  if (!input.trim()) return []
  library ??= loadLibrary()
  // Another search tries again.
  library.catch(() => {
    library = undefined
  })
  const { AutocompleteSessionToken, AutocompleteSuggestion } = await library
  session ??= new AutocompleteSessionToken()
  const { suggestions } = await AutocompleteSuggestion.fetchAutocompleteSuggestions({
    input,
    includedRegionCodes: ['ch'],
    sessionToken: session,
  })
  return suggestions.flatMap(({ placePrediction: found }) =>
    found ? { text: found.text.text, read: () => readAddress(found.toPlace()) } : [],
  )
}

/** Nothing for what lies nowhere. */
async function readAddress(place: Place) {
  session = undefined
  await place.fetchFields({ fields: ['addressComponents', 'location'] })
  return place.location ? toAddress(place.addressComponents) : undefined
}

/** Which part of a place is which part of an address; the first one that fits counts. */
const parts: [type: string, part: keyof Address][] = [
  ['country', 'country'],
  ['locality', 'city'],
  ['postal_code', 'zip_code'],
  ['route', 'street'],
  ['street_number', 'street_no'],
]

export const toAddress = (components: Component[] = []): Address =>
  Object.fromEntries(
    components.flatMap(({ longText, types }) => {
      const part = parts.find(([type]) => types.includes(type))?.[1]
      return part && longText ? [[part, longText]] : []
    }),
  )

async function loadLibrary() {
  const page = globalThis as unknown as WithMaps
  // The names of countries have to be those of the forms.
  const query = new URLSearchParams({
    key: tenantConfig.feKeys.mapsApiKey,
    language: 'en',
    loading: 'async',
    callback: 'onMapsReady',
  })
  await new Promise<void>((resolve, reject) => {
    const script = document.createElement('script')
    page.onMapsReady = resolve
    script.onerror = reject
    script.src = `${tenantConfig.mapsScript}?${query}`
    document.head.append(script)
  })
  return page.google.maps.importLibrary('places')
}
