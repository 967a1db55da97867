import { Unmatched } from '@/shell/entry/Unmatched'
import { lazyScreen } from '@/shell/pages/lazyScreen'

// Only the sandbox's own build has the gallery: a school's leaves it out altogether.
export default process.env.EXPO_PUBLIC_GALLERY
  ? lazyScreen(() => import('@/features/gallery/GalleryScreen'))
  : Unmatched
