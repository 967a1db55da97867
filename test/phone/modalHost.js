// How an iPhone shows what React Native’s Modal asks for, by RCTModalHostViewComponentView.mm and the rules of UIKit.
const { createContext, createElement, useContext, useLayoutEffect, useRef, useState } = require('react')

/** What a dialog lies on: the app, or the dialog that it was opened from. Each shows one at a time. */
const app = {}
const Below = createContext(app)

function ModalHostView({ children, ...props }) {
  const below = useContext(Below)
  const own = useRef({}).current
  const [isShown, setShown] = useState(false)
  const { visible } = props
  own.props = props

  useLayoutEffect(() => {
    if (!visible) return
    if (below.above) return console.error('An iPhone shows no dialog while another one is there or on its way out.')
    below.above = own
    own.isComing = true
    setShown(true)
    move(own, () => {
      own.isComing = false
      own.props?.onShow?.({ nativeEvent: null })
    })
    return () => {
      if (own.isComing || own.above)
        return console.error(
          'An iPhone freezes when a dialog goes that is still on its way in or has another one on it.',
        )
      own.isLeaving = true
      move(own, () => {
        own.isLeaving = false
        below.above = undefined
        setShown(false)
        own.props?.onDismiss?.({ nativeEvent: null })
      })
    }
  }, [visible])

  // Whoever has gone from the app isn’t told of anything.
  useLayoutEffect(() => () => delete own.props, [own])

  return createElement('ModalHostView', { ...props, style: !isShown && { display: 'none' } }, [
    createElement(Below, { key: 'content', value: own }, children),
  ])
}

/** The phone’s own pickers lie on top of all dialogs. */
async function openPicker() {
  let top = app
  while (top.above) top = top.above
  if (top.isLeaving) console.error('An iPhone opens no picker while a dialog is on its way out.')
  top.above = {}
  await new Promise(done => setTimeout(done, 20))
  top.above = undefined
}

module.exports = { ModalHostView, openPicker }

const move = ({ props }, end) => setTimeout(end, props.animationType === 'none' ? 20 : 400)
