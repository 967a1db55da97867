import type { ServerResponse } from 'node:http'

/** Street, number, postal code and town; none of them exists. */
const addresses = [
  ['Ahornweg', '3', '8800', 'Thalwil'],
  ['Ahornweg', '14', '8802', 'Kilchberg'],
  ['Alte Landstrasse', '211', '8800', 'Thalwil'],
  ['Bahnhofstrasse', '8', '8942', 'Oberrieden'],
  ['Kastanienallee', '27', '8810', 'Horgen'],
  ['Quellenweg', '5', '8134', 'Adliswil'],
  ['Via Nassa', '19', '6900', 'Lugano'],
] as const

/** Stands in for the maps service: the part of its library that searches addresses. */
export function sendMaps(response: ServerResponse, url: URL) {
  const callback = JSON.stringify(url.searchParams.get('callback'))
  response.writeHead(200, { 'content-type': 'text/javascript; charset=utf-8', 'cache-control': 'no-store' })
  response.end(`globalThis.google = { maps: (${openMaps})(${JSON.stringify(addresses)}) }; globalThis[${callback}]()`)
}

/** Runs in the browser. */
function openMaps(places: typeof addresses) {
  const types = ['route', 'street_number', 'postal_code', 'locality']
  const suggest = (place: (typeof places)[number]) => ({
    placePrediction: {
      text: { text: `${place[0]} ${place[1]}, ${place[3]}, Switzerland` },
      toPlace: () => ({
        location: { lat: 47.29, lng: 8.56 },
        addressComponents: [
          ...types.map((type, i) => ({ longText: place[i], types: [type] })),
          { longText: 'Switzerland', types: ['country', 'political'] },
        ],
        fetchFields: async () => {},
      }),
    },
  })
  const fetchAutocompleteSuggestions = async ({ input }: { input: string }) => ({
    suggestions: places
      .filter(place => place.join(' ').toLowerCase().includes(input.trim().toLowerCase()))
      .slice(0, 5)
      .map(suggest),
  })
  return {
    importLibrary: async () => ({
      AutocompleteSessionToken: class {},
      AutocompleteSuggestion: { fetchAutocompleteSuggestions },
    }),
  }
}
