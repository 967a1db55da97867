import { type HealthCategory, useAllHealthCategoriesQuery } from '@/core/api/children'

const none: HealthCategory[] = []

/** The health categories of the school. */
export function useHealthCategories() {
  const { data: categories, isError, isLoading, refetch } = useAllHealthCategoriesQuery()
  return { categories: categories ?? none, isUnread: !categories && isError, isLoading, refetch }
}

/** What people read for the categories of a concern, which keeps their stored names. */
export function useCategoryLabels(names: string[] = []): string[] {
  const { categories } = useHealthCategories()
  return names.map(name => categories.find(category => category.name === name)?.display_name ?? name)
}
