import { toAddress } from './addressSearch'

test('each component of a place fills the first part of an address that it fits', () => {
  const components = [
    { longText: '14', types: ['street_number'] },
    { longText: 'Ahornweg', types: ['route'] },
    { longText: 'Kilchberg', types: ['locality', 'political'] },
    { longText: 'Horgen District', types: ['administrative_area_level_2', 'political'] },
    { longText: 'Switzerland', types: ['locality', 'country'] },
    { longText: null, types: ['postal_code'] },
  ]
  expect(toAddress(components)).toEqual({
    street: 'Ahornweg',
    street_no: '14',
    city: 'Kilchberg',
    country: 'Switzerland',
  })
})
