import { type HealthCategory, useHealthCategoriesQuery } from '@/core/api/children'

const params = { query: '', page: 1, per_page: 100, filter: { type: ['health_concern'] } }
const none: HealthCategory[] = []

/** The health categories of the school, as far as they are offered. */
export function useHealthCategories() {
  const { currentData, isLoading } = useHealthCategoriesQuery({ params })
  return { categories: currentData?.categories ?? none, isLoading }
}

/** What people read for the categories of a concern, which keeps their stored names. */
export function useCategoryLabels(names: string[] = []): string[] {
  const { categories } = useHealthCategories()
  return names.map(name => categories.find(category => category.name === name)?.display_name ?? name)
}
