import { act, renderHook } from '@testing-library/react-native'
import { isAnythingShown } from '@/ui/entries/entries'
import { useSelection } from './selection'

const lena = { ref_id: 'lena', name: 'Lena' }
const nils = { ref_id: 'nils', name: 'Nils' }

test('whoever is ticked and unticked again is no change, a member taken out is one', async () => {
  const { result } = await renderHook(() => useSelection([lena]))
  const changes: boolean[] = []
  for (const [person, isTicked] of [
    [nils, true],
    [nils, false],
    [lena, false],
    [lena, true],
  ] as const) {
    await act(() => result.current.onTick([person], isTicked))
    changes.push(isAnythingShown())
  }
  expect(changes).toEqual([true, false, true, false])
})
