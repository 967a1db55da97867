import { useVideoPlayer, VideoView } from 'expo-video'
import { useEffect } from 'react'
import type { FilmPlayerProps } from './FilmPlayer.types'

/** Plays a film over and over, for as long as it is drawn. */
export function FilmPlayer({ source, name, onError }: FilmPlayerProps) {
  const player = useVideoPlayer(source, film => {
    film.loop = true
    film.play()
  })
  useEffect(() => {
    const failure = player.addListener('statusChange', ({ status }) => status === 'error' && onError())
    return () => failure.remove()
  }, [player, onError])
  return (
    <VideoView
      player={player}
      nativeControls
      contentFit="contain"
      accessibilityLabel={name}
      style={{ width: '100%', height: '100%' }}
    />
  )
}
