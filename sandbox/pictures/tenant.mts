import { banners } from './banners.mts'
import { logos } from './logo.mts'
import { signInPictures } from './signIn.mts'

/** The school's own pictures, by the names under which the app asks for them. */
export const tenantPictures: Record<string, string> = { ...logos, ...signInPictures, ...banners }
