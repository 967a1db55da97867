import { siteUrl } from '../config/addresses'
import { baseApi } from './baseApi'

export type NamedLink = { name: string; url: string }

export type PrimaryShades = Record<50 | 100 | 200 | 300 | 400 | 500 | 600 | 700 | 800 | 900, string>

/** How the school presents itself: names, palette, pictures, links, and the addresses that the app hands on. */
export type Manifest = {
  name: string
  app_name: string
  /** Without it the app keeps the palette that it was built with. */
  theme?: {
    primary: PrimaryShades
    /** The primary colour at four strengths, for grounds and hairlines. */
    primary12: string
    primary24: string
    primary32: string
    primary50: string
  }
  icons: NamedLink[]
  links: NamedLink[]
  fe_keys: { REST_BASE_URL: string; SITE_URL: string }
}

export type AppVersions = { versions: { android_latest_major: number } }

export type Address = {
  street?: string
  street_no?: string
  zip_code?: string
  city?: string
  country?: string
}

export type School = { addresses: Address[]; price_list: NamedLink[] }

const isFilledRecord = (body: unknown) =>
  typeof body === 'object' && !Array.isArray(body) && Object.keys(body ?? {}).length > 0

/** What the school decides about the app as a whole. Nothing makes it stale during a run. */
export const tenantApi = baseApi.injectEndpoints({
  endpoints: build => ({
    manifest: build.query<Manifest, void>({
      query: () => ({
        url: '/manifest',
        // Whatever else comes with a good status leaves the app without a manifest.
        validateStatus: ({ ok }, body) => ok && isFilledRecord(body),
      }),
      providesTags: ['Manifest'],
      keepUnusedDataFor: Number.POSITIVE_INFINITY,
    }),
    mobileAppVersion: build.query<AppVersions, void>({ query: () => '/versions/app_versions' }),
    schoolConfig: build.query<School, void>({ query: () => '/config', providesTags: ['School'] }),
  }),
})

export const { useManifestQuery, useMobileAppVersionQuery, useSchoolConfigQuery } = tenantApi

/** Where the school's website lies, for links that leave the app. */
export const useSiteUrl = () => useManifestQuery().data?.fe_keys.SITE_URL || siteUrl

/** The address of the tenant's picture or link of that name; absent when the tenant has none. */
export const urlByName = (list: NamedLink[] | undefined, name: string) => list?.find(entry => entry.name === name)?.url
