import type { AppVersions, Manifest, School } from '../../src/core/api/tenant.ts'
import { teal } from '../pictures/colours.mts'
import { open } from '../rest.mts'
import { settings } from '../settings.mts'

const { site } = settings
const { mist: _, ...primary } = teal
const picture = (name: string) => ({ name, url: `${site}/pictures/${name}.svg` })
const tint = (strength: number) => `rgba(207, 238, 234, ${strength})`

const manifest: Manifest = {
  name: 'oakvane',
  app_name: 'Oakvane Alderwyn',
  theme: {
    primary,
    primary12: tint(0.12),
    primary24: tint(0.24),
    primary32: tint(0.32),
    primary50: tint(0.5),
  },
  icons: [
    'web_logo',
    'phone_logo',
    'black_logo',
    'ellipse_logo',
    'noti-logo',
    'auth_wave',
    'header_bg',
    'header_banner',
    'event_type_banner',
    'schedule_bg',
    'top_corner_img',
    'bottom_corner',
  ].map(picture),
  links: [
    { name: 'terms_and_conditions', url: `${site}/sandbox/terms` },
    { name: 'privacy_policy', url: `${site}/sandbox/privacy` },
    { name: 'android_download_link', url: `${site}/sandbox/download` },
    { name: 'website', url: site },
  ],
  fe_keys: { REST_BASE_URL: `${site}/api/v1`, SITE_URL: site },
}
const versions: AppVersions = { versions: { android_latest_major: 58 } }
const config: School = {
  addresses: [{ street: 'Eichenhof', street_no: '3', zip_code: '8800', city: 'Thalwil', country: 'Switzerland' }],
  price_list: [
    ['Nido and Toddler', 'prices-toddler.pdf'],
    ['Primary and Elementary', 'prices-primary.pdf'],
    ['Financial Policies', 'financial-policies.pdf'],
  ].map(([name = '', file]) => ({ name, url: `${site}/storage/${file}` })),
}

open('GET /manifest', () => manifest)
open('GET /versions/app_versions', () => versions)
open('GET /config', () => config)
