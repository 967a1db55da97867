import type { FilmPlayerProps } from './FilmPlayer.types'

/** Plays a film over and over, for as long as it is drawn. */
export const FilmPlayer = ({ source, name, poster, onError }: FilmPlayerProps) => (
  // biome-ignore lint/a11y/useMediaCaption: nobody writes captions for the films of a morning
  <video
    src={source}
    aria-label={name}
    poster={poster}
    onError={onError}
    controls
    autoPlay
    loop
    playsInline
    style={{ width: '100%', height: '100%', objectFit: 'contain' }}
  />
)
