import type { ComponentType, ReactNode } from 'react'
import { View } from 'react-native'
import { Loader } from './Loader'

type LuLoadableViewProps = { isLoading: boolean; loader?: ComponentType; children: ReactNode }

/** Shows a loader in place of its content, which is built anew afterwards. */
export function LuLoadableView({ isLoading, loader: Placeholder = Loader, children }: LuLoadableViewProps) {
  return <View style={{ flex: 1 }}>{isLoading ? <Placeholder /> : children}</View>
}
