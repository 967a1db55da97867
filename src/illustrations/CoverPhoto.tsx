import { useState } from 'react'
import { UIImage } from '@/ui/basics/UIImage'
import { CoverSvg } from './CoverSvg'

/** The cover photo of a child or a person, or the drawing that stands in for it. It fills its box. */
export function CoverPhoto({ url }: { url?: string | null }) {
  const [failed, setFailed] = useState<string>()
  if (!url || url === failed) return <CoverSvg />
  return <UIImage source={url} fit="cover" width="100%" height="100%" onError={() => setFailed(url)} />
}
