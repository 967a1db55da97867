import { open, Refusal } from '../rest.mts'
import { school } from '../school.mts'

// The id stands in the family's mail, and nobody guesses it.
open('GET /tours/:id', ({ params }) => {
  const tour = school.tours.find(({ _id }) => _id === params.id)
  if (!tour) throw new Refusal(404, 'There is no such tour.')
  return { tour }
})
