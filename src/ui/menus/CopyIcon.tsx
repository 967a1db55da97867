import { setStringAsync } from 'expo-clipboard'
import copy from 'lucide/dist/esm/icons/copy.mjs'
import copyCheck from 'lucide/dist/esm/icons/copy-check.mjs'
import { useState } from 'react'
import { AccessibilityInfo, Platform, View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { LuTooltip } from './LuTooltip'

/** Copies what it stands beside, such as a phone number. */
export function CopyIcon({ value = '', iconSize }: { value?: string; iconSize?: number }) {
  const [copied, setCopied] = useState<string>()
  const isCopied = copied === value
  const label = translate(isCopied ? 'LABEL_COPIED' : 'LABEL_COPY')

  async function copyValue() {
    if (!(await setStringAsync(value))) return
    setCopied(value)
    AccessibilityInfo.announceForAccessibility(translate('LABEL_COPIED'))
  }

  return (
    <LuTooltip label={label}>
      <LuTouchableOpacity aria-label={`${translate('LABEL_COPY')} ${value}`} onPress={copyValue}>
        <LuIcon name={isCopied ? copyCheck : copy} size={iconSize} color="primary.500" />
      </LuTouchableOpacity>
      {/* Browsers announce nothing but what appears in such a place. */}
      {Platform.OS === 'web' && (
        <View aria-live="polite" style={{ position: 'absolute', width: 1, height: 1, overflow: 'hidden' }}>
          {isCopied && <UIText>{label}</UIText>}
        </View>
      )}
    </LuTooltip>
  )
}
