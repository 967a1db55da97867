import { ownOrigin } from './ownOrigin'
import { tenantConfig } from './tenantConfig'

export const siteUrl = tenantConfig.feKeys.siteUrl || ownOrigin
export const restBaseUrl = tenantConfig.feKeys.restBaseUrl || `${siteUrl}/api/v1`
