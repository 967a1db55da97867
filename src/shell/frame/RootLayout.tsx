import type { ReactNode } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { PushNotificationService } from '@/core/services/PushNotificationService'
import { rollbarClient } from '@/core/services/rollbarClient'
import { store } from '@/shell/session/appStore'
import { GestureRoot } from '@/ui/basics/GestureRoot'
import '@/ui/basics/showFocused'
import { AppLayout } from './AppLayout'
import { ThemeLoader } from './ThemeLoader'
import { useCachedResources } from './useCachedResources'

rollbarClient.start()
PushNotificationService.init()

/** What every screen relies on, set up once for the whole run. */
export function RootLayout() {
  return (
    <SafeAreaProvider>
      <GestureRoot style={{ flex: 1 }}>
        <FontLoader>
          <Provider store={store}>
            <ThemeLoader>
              <AppLayout />
            </ThemeLoader>
          </Provider>
        </FontLoader>
      </GestureRoot>
    </SafeAreaProvider>
  )
}

const FontLoader = ({ children }: { children: ReactNode }) => (useCachedResources() ? children : null)
