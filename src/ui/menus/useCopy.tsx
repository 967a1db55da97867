import { setStringAsync } from 'expo-clipboard'
import { useState } from 'react'
import { AccessibilityInfo, Platform, View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { UIText } from '@/ui/basics/UIText'

/** Copies a text, and knows whether it is the one that was copied last. */
export function useCopy(value: string) {
  const [copied, setCopied] = useState<string>()
  const isCopied = copied === value

  async function copy() {
    if (!(await setStringAsync(value))) return
    setCopied(value)
    AccessibilityInfo.announceForAccessibility(translate('LABEL_COPIED'))
  }
  return {
    isCopied,
    copy,
    /** Stands beside the control: browsers announce nothing but what appears in such a place. */
    announcement: Platform.OS === 'web' && (
      <View aria-live="polite" style={{ position: 'absolute', width: 1, height: 1, overflow: 'hidden' }}>
        {isCopied && <UIText text="LABEL_COPIED" />}
      </View>
    ),
  }
}
