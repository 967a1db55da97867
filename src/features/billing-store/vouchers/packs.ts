/** The packs of hours that the school sells, the oldest first. */
export const packs = { query: '', page: 1, per_page: 10, sort_by: { created_at: 'asc' } }
