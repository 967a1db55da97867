export type BarCodeScanProps = {
  /** Told of every code until it takes one. */
  onScanQr: (code: string) => boolean
}
