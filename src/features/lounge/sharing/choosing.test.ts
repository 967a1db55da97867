import { isTicked, tick } from './choosing'

const mia = { id: 'mia', personIds: ['ana', 'ben'] }
const noah = { id: 'noah', personIds: ['ben'] }
const lea = { id: 'lea', personIds: ['carla'] }

test('siblings share a parent, and with one of them the other is ticked, too', () => {
  const viewers = tick([noah], true, ['a teacher'])
  expect([mia, noah, lea].map(child => isTicked(child, viewers))).toEqual([true, true, false])
  expect(tick([mia], false, [...viewers, 'carla'])).toEqual(['a teacher', 'carla'])
})

test('all that are listed come once, and go without those who aren’t', () => {
  const everybody = tick([mia, noah], true, ['ben', 'carla'])
  expect(everybody).toEqual(['ana', 'ben', 'carla'])
  expect(tick([mia, noah], false, everybody)).toEqual(['carla'])
})
