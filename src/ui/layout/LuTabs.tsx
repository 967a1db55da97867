import { type ComponentType, useId, useLayoutEffect, useState } from 'react'
import { View } from 'react-native'
import { LuTabBar, type TabTitle } from './LuTabBar'

export type LuTab = TabTitle & {
  /** What the tab shows while it is open, with `props`. */
  component: ComponentType<never> | ComponentType
  props?: object
}

type LuTabsProps = {
  tabs: LuTab[]
  /** Told the position of the tab that the user has picked. */
  onChangeTabIndex?: (index: number) => void
  /** Holds this tab open: the owner follows the user's choice through `onChangeTabIndex`. */
  activeTabKey?: string
  noTabBarPadding?: boolean
}

/** A few views of one thing, one at a time. */
export function LuTabs({ tabs, onChangeTabIndex, activeTabKey, noTabBarPadding }: LuTabsProps) {
  const id = useId()
  const wanted = tabs.findIndex(tab => tab.key === activeTabKey)
  const [picked, setPicked] = useState(Math.max(wanted, 0))

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new key alone moves nothing until the user picks a tab
  useLayoutEffect(() => {
    if (wanted >= 0) setPicked(wanted)
  }, [picked])

  // The list may have become shorter.
  const index = tabs[picked] ? picked : 0
  const open = tabs[index]
  const Section = open?.component as ComponentType<object> | undefined

  return (
    <View style={{ flex: 1 }}>
      <LuTabBar
        id={id}
        tabs={tabs}
        index={index}
        noPadding={noTabBarPadding}
        onPick={i => {
          setPicked(i)
          onChangeTabIndex?.(i)
        }}
      />
      {open && Section && (
        <View key={open.key} id={`${id}panel`} role="tabpanel" aria-labelledby={`${id}${index}`} style={{ flex: 1 }}>
          <Section {...open.props} />
        </View>
      )}
    </View>
  )
}
