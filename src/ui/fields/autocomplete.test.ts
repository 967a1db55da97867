import { Countries } from '@/ui/forms/countries'
import { firstMatches } from './autocomplete'

test.each([
  ['', ['Afghanistan', 'Åland Islands', 'Albania', 'Algeria', 'American Samoa', 'AndorrA', 'Angola', 'Anguilla']],
  ['SWITZ', ['Switzerland']],
  [' andorra ', ['AndorrA']],
  ['aland', ['Åland Islands', 'New Zealand']],
  ["Côte d'Iv", ['Cote D’Ivoire']],
  ['Oakvane', []],
])('“%s” finds %j', (query, names) => {
  const items = Countries.map(({ name }) => ({ label: name }))
  const found = firstMatches(items, query).map(item => item.label)
  expect(found.slice(0, 8)).toEqual(names)
  expect(found.length).toBeLessThanOrEqual(10)
})
