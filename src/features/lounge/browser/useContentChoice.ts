import { useLocalSearchParams } from 'expo-router'
import type { LoungeFolder, LoungeMode } from '@/core/api/lounge'
import { FolderCategory } from '@/core/enums/lounge'
import { useSetParams } from '@/shell/router/useSetParams'
import { useLgMediaQuery } from '@/ui/theme/responsive'

export const assetTypes = ['all', 'media', 'doc'] as const
export type AssetType = (typeof assetTypes)[number]

export const periods = ['7', '14', '28'] as const
/** The last days from which something has to be. */
export type Period = (typeof periods)[number]

const { DOCUMENTS, FAQ, PHOTOS, SHARED } = FolderCategory
/** Where one kind of file is all that is expected. */
const uniform: (string | undefined)[] = [DOCUMENTS, FAQ, PHOTOS]

type Place = { mode: LoungeMode; folderId?: string; root?: LoungeFolder; folder?: LoungeFolder }
type Choice = { query?: string; type?: AssetType; created?: Period }

const known = <Value extends string>(values: readonly Value[], value: string | undefined) =>
  values.find(other => other === value)

/** What can be narrowed down there: nothing counts that was chosen elsewhere and can't be seen. */
export function choicesAt({ mode, folderId, root, folder }: Place, isLarge: boolean) {
  // What others have shared is of any kind, and its folder tells of which.
  const category = folder?.category ?? (root?.category === SHARED ? undefined : root?.category)
  const isKnown = category !== undefined || (mode === 'public' && !folderId)
  return { hasPeriod: root?.category !== DOCUMENTS, hasType: isLarge && isKnown && !uniform.includes(category) }
}

/**
 * What the lists of the folder on show are narrowed to. The address tells it: so it comes along to other tabs and rooms,
 * and is there again on the way back.
 */
export function useContentChoice(place: Place) {
  const { query = '', type, created } = useLocalSearchParams<{ query?: string; type?: string; created?: string }>()
  const setParams = useSetParams<Choice>()
  const choices = choicesAt(place, useLgMediaQuery())
  return {
    ...choices,
    query,
    type: (choices.hasType && known(assetTypes, type)) || 'all',
    created: (choices.hasPeriod && known(periods, created)) || null,
    /** Of this page, also when another one has come to the front meanwhile. */
    choose: (choice: Choice) => setParams(choice),
  }
}
