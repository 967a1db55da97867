import copyMark from 'lucide/dist/esm/icons/copy.mjs'
import copyCheck from 'lucide/dist/esm/icons/copy-check.mjs'
import { translate } from '@/core/texts/translate'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { LuTooltip } from './LuTooltip'
import { useCopy } from './useCopy'

/** Copies what it stands beside, such as a phone number. */
export function CopyIcon({ value = '', iconSize }: { value?: string; iconSize?: number }) {
  const { isCopied, copy } = useCopy(value)
  return (
    <LuTooltip label={translate(isCopied ? 'LABEL_COPIED' : 'LABEL_COPY')}>
      <LuTouchableOpacity aria-label={`${translate('LABEL_COPY')} ${value}`} onPress={copy}>
        <LuIcon name={isCopied ? copyCheck : copyMark} size={iconSize} color="primary.500" />
      </LuTouchableOpacity>
    </LuTooltip>
  )
}
