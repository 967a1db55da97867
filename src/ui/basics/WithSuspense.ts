/** `WithSuspense(() => import('@/ui/BasicDetailsEdit').then(m => m.BasicDetailsEdit))`: a screen's part to load when it is first shown. */
export { lazyPart as WithSuspense } from './lazyPart'
