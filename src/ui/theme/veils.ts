/** How the page shows through below a layer. */
export const veils = {
  dim: 'rgba(8, 20, 19, 0.48)',
  light: 'rgba(8, 20, 19, 0.12)',
  clear: 'transparent',
  pale: 'rgba(255, 255, 255, 0.91)',
}
