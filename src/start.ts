// Hot reload needs it first.
import '@expo/metro-runtime'
// Before the router reads the address.
import '@/shell/router/ownPages'
// An old phone takes as long to start the rest as the school to answer.
import '@/shell/frame/useCachedResources'
import '@/shell/frame/firstRequests'
import './startRouter'
