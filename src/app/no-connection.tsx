export { NoConnection as default } from '@/shell/NoConnection'
