import { memo, useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react'
import { captchaPage, type RecaptchaProps, useCaptchaRequests } from './captcha'

/** Obtains captcha tokens for one action, in a frame that nobody sees. */
export const Recaptcha = memo(function Recaptcha({ action, ref }: RecaptchaProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  // A new frame for each run: reloading the old one would add to the browser's history.
  const [run, setRun] = useState(0)
  const requests = useCaptchaRequests(action, () => setRun(last => last + 1))
  useImperativeHandle(ref, () => requests, [requests])

  useEffect(() => {
    const receive = (message: MessageEvent) => {
      if (message.source === frame.current?.contentWindow && typeof message.data === 'string')
        requests.receive(message.data)
    }
    window.addEventListener('message', receive)
    return () => window.removeEventListener('message', receive)
  }, [requests])

  const page = useMemo(() => captchaPage(action), [action])
  return (
    <iframe
      key={`${action} ${run}`}
      ref={frame}
      title="Captcha"
      aria-hidden="true"
      tabIndex={-1}
      {...('uri' in page ? { src: page.uri } : { srcDoc: page.html })}
      style={{ position: 'absolute', width: 1, height: 1, border: 0, opacity: 0, pointerEvents: 'none' }}
    />
  )
})
