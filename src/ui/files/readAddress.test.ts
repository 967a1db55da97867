import { readAddress } from './readAddress'

test('a download whose page goes meanwhile ends quietly', async () => {
  const refetch = () => {
    throw new Error('Cannot refetch a query that has not been started yet.')
  }
  expect(await readAddress({ isUninitialized: false, refetch }).findAddress()).toBeUndefined()
})
