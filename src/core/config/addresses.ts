import { Platform } from 'react-native'
import { ownOrigin } from './ownOrigin'
import { tenantConfig } from './tenantConfig'

export const siteUrl = tenantConfig.feKeys.siteUrl || ownOrigin
export const restBaseUrl = tenantConfig.feKeys.restBaseUrl || `${siteUrl}/api/v1`
/** Where the school tells what changes. A browser asks the page's own origin, which knows its session. */
export const eventStreamUrl = `${(Platform.OS === 'web' ? ownOrigin : siteUrl).replace(/^http/, 'ws')}/events`
