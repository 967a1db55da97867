// Hot reload needs it first.
import '@expo/metro-runtime'
// An old phone takes as long to start the rest as the school to answer.
import '@/shell/frame/useCachedResources'
import '@/shell/frame/firstRequests'
import './startRouter'
