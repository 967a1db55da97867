declare module '*.ttf' {
  const asset: number
  export default asset
}
declare module '*.woff2' {
  /** Its address. */
  const asset: string
  export default asset
}
declare module '*.svg' {
  const asset: import('react-native').ImageSourcePropType
  export default asset
}
