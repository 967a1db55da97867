import { type PrimaryShades, useManifestQuery } from '@/core/api/tenant'

/**
 * The tenant's colours for a drawing. Until the manifest is there they are absent, and what would be painted in them
 * stays empty: a drawing never shows in another school's colours.
 */
export const useTenantShades = (): Partial<PrimaryShades> => useManifestQuery().data?.theme?.primary ?? {}
