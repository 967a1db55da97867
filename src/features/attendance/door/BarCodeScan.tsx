import { CameraView, useCameraPermissions } from 'expo-camera'
import { useRef } from 'react'
import { StyleSheet } from 'react-native'
import type { BarCodeScanProps } from './BarCodeScan.types'
import { ScanFrame } from './ScanFrame'

/** Looks for the code at the door. */
export function BarCodeScan({ onScanQr }: BarCodeScanProps) {
  const [permission] = useCameraPermissions({ request: true })
  const isScanned = useRef(false)

  function scan(code: string) {
    if (!isScanned.current) isScanned.current = onScanQr(code)
  }

  return (
    <ScanFrame camera={!permission ? 'waiting' : permission.granted ? 'ready' : 'denied'}>
      {permission?.granted && (
        <CameraView
          facing="back"
          barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
          onBarcodeScanned={({ data }) => scan(data)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </ScanFrame>
  )
}
