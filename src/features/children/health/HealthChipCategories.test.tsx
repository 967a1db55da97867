import { screen, waitFor } from '@testing-library/react-native'
import { renderApp } from '../../../../test/render'
import { HealthChipCategories } from './HealthChipCategories'

test.each([true, false])('who is signed in (%s) can delete a category of the school', async authenticated => {
  const { sent } = await renderApp(<HealthChipCategories value="" onChange={jest.fn()} />, {
    'GET /authenticated': { json: { authenticated } },
    'GET /categories': { json: { categories: [{ _id: '1', name: 'nuts', display_name: 'Nuts' }] } },
  })
  await screen.findByRole('checkbox', { name: 'Nuts' })
  await waitFor(() =>
    expect(screen.queryAllByRole('button', { name: 'Delete Nuts' })).toHaveLength(authenticated ? 1 : 0),
  )
  expect(sent.map(({ path }) => path)).toContain('/authenticated')
})
