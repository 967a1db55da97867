import { LuFiltersSlide } from '@/ui/lists/LuFiltersSlide'
import { type Period, periods } from './useContentChoice'

type LoungeFilterSlideProps = {
  isOpen: boolean
  onClose: () => void
  created: Period | null
  onApplyFilters: (values: { created?: Period }) => void
}

/** Narrows the lounge to what is new. */
export const LoungeFilterSlide = ({ created, ...slide }: LoungeFilterSlideProps) => (
  <LuFiltersSlide
    {...slide}
    title="LABEL_FILTER_MEDIA_FILES_OR_DOCS"
    items={[
      {
        key: 'created',
        label: 'LABEL_BY_CREATION_DATE',
        options: periods.map(value => ({ value, label: `Last ${value} Days` })),
      },
    ]}
    initialFilterValues={{ created: created ?? undefined }}
  />
)
