export { Slot as default } from 'expo-router'
export { ErrorBoundary } from '@/shell/pages/ErrorPanel'
