import type { LoungeAsset } from '@/core/api/lounge'
import { DigitalUnitUtils } from '@/core/utils/DigitalUnitUtils'

/** How large a file is. The school tells it as a number or as a text. */
export const assetSize = ({ meta_data: { size } }: LoungeAsset) => DigitalUnitUtils.humanizeUnit(Number(size) || 0)
