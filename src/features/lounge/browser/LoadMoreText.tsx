import { translate } from '@/core/texts/translate'
import { LuButton } from '@/ui/basics/LuButton'

type LoadMoreTextProps = { handleLoadMore: () => unknown; isFetching: boolean }

/** Stands below a list that goes on. */
export const LoadMoreText = ({ handleLoadMore, isFetching }: LoadMoreTextProps) => (
  <LuButton
    variant="subtle"
    size="sm"
    width={160}
    isLoading={isFetching}
    isLoadingText={`${translate('LABEL_LOADING')}...`}
    onPress={handleLoadMore}
    style={{ alignSelf: 'center' }}
  >
    LABEL_LOAD_MORE
  </LuButton>
)
