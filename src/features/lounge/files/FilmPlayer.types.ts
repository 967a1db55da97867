export type FilmPlayerProps = {
  /** Where the film lies. */
  source: string
  name: string
  /** What shows until it begins. */
  poster?: string
  onError: () => void
}
