/** The school's own colour, from the lightest tint to the darkest shade. */
export const teal = {
  /** Half way from the lightest tint to white: for what only just shows on a white page. */
  mist: '#E9F7F5',
  50: '#CFEEEA',
  100: '#BFE8E4',
  200: '#AAE0DB',
  300: '#8ED6CE',
  400: '#68C8BE',
  500: '#3FACA2',
  600: '#369289',
  700: '#2E7C74',
  800: '#276A63',
  900: '#215A54',
}

/** Warm accents. A drawing uses few of them, on small things. */
export const warm = {
  cream: '#FFF3DC',
  straw: '#F9DDA4',
  ochre: '#EBAB4F',
  coral: '#EC8F78',
  blush: '#F8D3C8',
  bark: '#8C6650',
}

export const ink = '#1F2B2A'
