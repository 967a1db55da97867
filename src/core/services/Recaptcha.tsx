import { memo, useImperativeHandle, useMemo, useRef } from 'react'
import { View } from 'react-native'
import WebView from 'react-native-webview'
import { captchaPage, type RecaptchaProps, useCaptchaRequests } from './captcha'

/** Obtains captcha tokens for one action, in a page that nobody sees. */
export const Recaptcha = memo(function Recaptcha({ action, ref }: RecaptchaProps) {
  const page = useRef<WebView<object>>(null)
  const requests = useCaptchaRequests(action, () => page.current?.reload())
  useImperativeHandle(ref, () => requests, [requests])
  const source = useMemo(() => captchaPage(action), [action])

  return (
    <View
      aria-hidden
      style={{ position: 'absolute', width: '100%', height: '100%', bottom: -10000, right: -10000, zIndex: -4 }}
    >
      <WebView<object>
        ref={page}
        source={source}
        onMessage={({ nativeEvent }) => requests.receive(nativeEvent.data)}
        originWhitelist={['*']}
        mixedContentMode="always"
        androidLayerType="software"
        // A wholly opaque page keeps some Android devices from drawing what lies above it.
        style={{ overflow: 'hidden', opacity: 0.99 }}
      />
    </View>
  )
})
