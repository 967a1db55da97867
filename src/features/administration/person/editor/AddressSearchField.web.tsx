import magnifier from 'lucide/dist/esm/icons/search.mjs'
import { useEffect, useState } from 'react'
import { addressSource, type FoundAddress, findAddresses, searchesAddresses } from '@/core/services/addressSearch'
import { RetryButton } from '@/ui/basics/RetryButton'
import { useHold } from '@/ui/entries/sending'
import { LuAutocompleteInput } from '@/ui/fields/LuAutocompleteInput'
import { TriggerField } from '@/ui/fields/TriggerField'
import type { AddressSearchFieldProps } from '@/ui/forms/AddressSearchField'
import { showResultToast } from '@/ui/overlays/toasts'

/** Finds an address by a few letters, and spares typing the rest. */
export const AddressSearchField = (field: AddressSearchFieldProps) => searchesAddresses && <Search {...field} />

function Search({ onAddressChanged }: AddressSearchFieldProps) {
  const [query, setQuery] = useState('')
  const { found, isError, retry } = useFoundAddresses(query)
  const [isReading, setReading] = useState(false)
  useHold(isReading)

  async function choose({ read }: FoundAddress) {
    setReading(true)
    try {
      const address = await read()
      if (address) onAddressChanged(address)
    } catch {
      showResultToast('error', 'ERROR_SERVER')
    } finally {
      setReading(false)
    }
  }

  if (isError) return <RetryButton onPress={retry} />
  return (
    <LuAutocompleteInput
      placeholder="LABEL_SEARCH_ADDRESS"
      query={query}
      onQueryChange={setQuery}
      items={found.map(address => ({ label: address.text, value: address }))}
      onSelectItem={choose}
      source={addressSource}
      CustomTrigger={opener => <TriggerField {...opener} label="LABEL_SEARCH_ADDRESS" rightIcon={magnifier} />}
    />
  )
}

function useFoundAddresses(query: string) {
  const [{ found, isError }, setAnswer] = useState<{ found: FoundAddress[]; isError: boolean }>({
    found: [],
    isError: false,
  })
  const [tries, setTries] = useState(0)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another try asks the same again
  useEffect(() => {
    let isLatest = true
    findAddresses(query).then(
      found => isLatest && setAnswer({ found, isError: false }),
      () => isLatest && setAnswer({ found: [], isError: true }),
    )
    return () => {
      isLatest = false
    }
  }, [query, tries])
  return { found, isError, retry: () => setTries(tries + 1) }
}
